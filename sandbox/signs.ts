// Signs and words as drawn lines, for pictures that look the same wherever they show.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { type Font, parse, type Path } from 'opentype.js';

const packageFolder = (name: string) => dirname(require.resolve(`${name}/package.json`));

function openFont(path: string): Font {
  const file = readFileSync(path);
  return parse(file.buffer.slice(file.byteOffset, file.byteOffset + file.length));
}

/** Fonts are read when the first picture is asked for. */
const once = <Value>(open: () => Value) => {
  let value: Value | undefined;
  return () => (value ??= open());
};

const signs = once(() => {
  const folder = join(packageFolder('@expo/vector-icons'), 'build/vendor/react-native-vector-icons');
  return {
    font: openFont(join(folder, 'Fonts/MaterialCommunityIcons.ttf')),
    codes: JSON.parse(readFileSync(join(folder, 'glyphmaps/MaterialCommunityIcons.json'), 'utf8')) as Record<string, number>,
  };
});

const letters = once(() => openFont(join(packageFolder('@expo-google-fonts/plus-jakarta-sans'), '700Bold/PlusJakartaSans_700Bold.ttf')));

const corners = ['x1', 'y1', 'x2', 'y2', 'x', 'y'];

/** The library's own writing stumbles over numbers very close to a whole one. */
const drawnLines = ({ commands }: Path): string =>
  commands
    .map((command) => {
      const points = command as unknown as Record<string, number>;
      return command.type + corners.flatMap((name) => (name in points ? Math.round(points[name] * 10) / 10 : [])).join(' ');
    })
    .join('');

/** A sign around a point. */
export function glyph(name: string, size: number, x: number, y: number): string {
  const { font, codes } = signs();
  const drawn = font.charToGlyph(String.fromCodePoint(codes[name]));
  const { x1, x2, y1, y2 } = drawn.getPath(0, 0, size).getBoundingBox();
  return drawnLines(drawn.getPath(x - (x1 + x2) / 2, y - (y1 + y2) / 2, size));
}

/** A word that begins at a point of its base line, or has it in its middle, and is no wider than it may be. */
export function word(text: string, size: number, x: number, y: number, widest: number, inMiddle = false): string {
  const font = letters();
  const drawn = [...text].map((letter) => font.charToGlyph(letter));
  const wide = drawn.reduce((sum, { advanceWidth = 0 }) => sum + advanceWidth, 0) / font.unitsPerEm;
  const fitting = Math.min(size, widest / wide);
  let at = inMiddle ? x - (wide * fitting) / 2 : x;
  return drawn
    .map((one) => {
      const lines = drawnLines(one.getPath(at, y, fitting));
      at += ((one.advanceWidth ?? 0) / font.unitsPerEm) * fitting;
      return lines;
    })
    .join('');
}

const SIZE = 120;

const svg = (body: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="240" height="240">${body}</svg>`;

/** A coloured sign on a breath of its colour. */
export const signPicture = ({ sign, color }: { sign: string; color: string }): string =>
  svg(`<rect width="120" height="120" fill="#FFFFFF"/><rect width="120" height="120" fill="${color}" opacity="0.13"/><path d="${glyph(sign, 62, 60, 60)}" fill="${color}"/>`);

/** A white sign on its full colour. */
export const signOnColour = ({ sign, color }: { sign: string; color: string }): string =>
  svg(`<rect width="120" height="120" fill="${color}"/><circle cx="60" cy="150" r="72" fill="#FFFFFF" opacity="0.12"/><path d="${glyph(sign, 60, 60, 60)}" fill="#FFFFFF"/>`);
