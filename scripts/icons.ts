// Draws the app's icons out of their icon fonts into src/assets/glyphs.ts, so that no icon font ships with the app.
// Run after adding an icon: npm run icons
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { parse } from 'opentype.js';

import { Icons } from '../src/assets/icons';

const root = join(__dirname, '..');
const fonts = join(root, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons');

const fontFiles: Record<string, string> = { FontAwesome5: 'FontAwesome5_Solid' };
const glyphMaps: Record<string, string> = { FontAwesome5: 'FontAwesome5Free' };

/** Glyphs that the sets have renamed since. */
const renamed: Record<string, string> = {
  'ellipsis-horizontal': 'dots-three-horizontal',
  'ios-search': 'search',
  'ios-sunny': 'sunny',
  'ios-chatbubbles-sharp': 'chatbubbles-sharp',
  'md-chatbubble-ellipses-sharp': 'chatbubble-ellipses-sharp',
  pdffile1: 'file-pdf',
  jpgfile1: 'file-jpg',
  file1: 'file',
  clockcircle: 'clock-circle',
  checkcircle: 'check-circle',
};

const SIZE = 24;

function draw(set: string, name: string): string {
  const file = readFileSync(join(fonts, 'Fonts', `${fontFiles[set] ?? set}.ttf`));
  const font = parse(file.buffer.slice(file.byteOffset, file.byteOffset + file.length));
  const codes = JSON.parse(readFileSync(join(fonts, 'glyphmaps', `${glyphMaps[set] ?? set}.json`), 'utf8'));
  const code = codes[name] ?? codes[renamed[name]];
  if (!code) throw new Error(`${set} has no glyph "${name}"`);

  // Every set keeps its own margins: centring the drawing in the square lets icons of two sets sit side by side.
  const glyph = font.charToGlyph(String.fromCodePoint(code));
  const box = glyph.getPath(0, 0, SIZE).getBoundingBox();
  const scale = Math.min(1, SIZE / Math.max(box.x2 - box.x1, box.y2 - box.y1));
  const x = (SIZE - (box.x2 + box.x1) * scale) / 2;
  const y = (SIZE - (box.y2 + box.y1) * scale) / 2;
  const path = glyph.getPath(x, y, SIZE * scale);
  // The library writes NaN for a number that lies next to a whole one.
  const exact = (value: unknown) => (typeof value === 'number' ? Math.round(value * 1000) / 1000 : value);
  path.commands = path.commands.map((command) => Object.fromEntries(Object.entries(command).map(([key, value]) => [key, exact(value)]))) as typeof path.commands;
  return path.toPathData(2);
}

const paths = Object.entries(Icons).map(([key, { as, name }]) => `  '${key}': '${draw(as, name)}',`);

writeFileSync(
  join(root, 'src/assets/glyphs.ts'),
  `// Written by scripts/icons.ts from the icon sets that icons.ts names.\n` +
    `import type { IconKey } from './icons';\n\n` +
    `/** Each icon as a path in a square of ${SIZE}. */\n` +
    `export const glyphs: Record<IconKey, string> = {\n${paths.join('\n')}\n};\n`,
);
console.log(`${paths.length} icons drawn`);
