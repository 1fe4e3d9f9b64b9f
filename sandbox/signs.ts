// Pictures that are a sign and its colour.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { type Font, parse } from 'opentype.js';

const folder = join(dirname(require.resolve('@expo/vector-icons/package.json')), 'build/vendor/react-native-vector-icons');

let set: { font: Font; codes: Record<string, number> } | undefined;

/** The icon set is read when the first picture is asked for. */
function openSet() {
  const file = readFileSync(join(folder, 'Fonts/MaterialCommunityIcons.ttf'));
  return {
    font: parse(file.buffer.slice(file.byteOffset, file.byteOffset + file.length)),
    codes: JSON.parse(readFileSync(join(folder, 'glyphmaps/MaterialCommunityIcons.json'), 'utf8')),
  };
}

const SIZE = 120;

function glyph(name: string, size: number): string {
  const { font, codes } = (set ??= openSet());
  const drawn = font.charToGlyph(String.fromCodePoint(codes[name]));
  const { x1, x2, y1, y2 } = drawn.getPath(0, 0, size).getBoundingBox();
  return drawn.getPath((SIZE - x1 - x2) / 2, (SIZE - y1 - y2) / 2, size).toPathData(1);
}

const svg = (body: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="240" height="240">${body}</svg>`;

/** A coloured sign on a breath of its colour. */
export const signPicture = ({ sign, color }: { sign: string; color: string }): string =>
  svg(`<rect width="120" height="120" fill="#FFFFFF"/><rect width="120" height="120" fill="${color}" opacity="0.13"/><path d="${glyph(sign, 62)}" fill="${color}"/>`);

/** A white sign on its full colour. */
export const signOnColour = ({ sign, color }: { sign: string; color: string }): string =>
  svg(`<rect width="120" height="120" fill="${color}"/><circle cx="60" cy="150" r="72" fill="#FFFFFF" opacity="0.12"/><path d="${glyph(sign, 60)}" fill="#FFFFFF"/>`);
