// Pictures of the products: plain packs with a name, each brand in its colour.
import { chanceOf, pick } from '../chance';
import { glyph, word } from '../signs';
import type { CatalogueEntry } from './catalogue';

const colours = ['#2F6FD0', '#1AAE9F', '#D3455B', '#E07B1A', '#6558F5', '#219653', '#C2417C', '#2B8AC9', '#8A5A2B', '#3F5273'];
const INK = '#293845';

/**
 * The text in more is pasted in as it stands, so it has to be well-formed attributes, such as an
 * opacity with its quotes.
 */
const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
const box = (x: number, y: number, width: number, height: number, radius: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;
/**
 * Callers give the full width, but an ellipse takes a radius: the carton's 190 becomes rx 95
 * around the middle of the 240-wide canvas.
 */
const shadow = (width: number) => `<ellipse cx="120" cy="196" rx="${width / 2}" ry="7" fill="#1E222E" opacity="0.10"/>`;

type Pack = { brand: string; strength: string; colour: string; sign: string; amount: string };

/** A folding box; what is in it shows as a sign. */
const carton = ({ brand, strength, colour, sign, amount }: Pack) => [
  shadow(190),
  path('M34 70L50 56H210L196 70Z', '#FFFFFF'),
  path('M34 70L50 56H210L196 70Z', colour, 'opacity="0.18"'),
  path('M196 70L210 56V178L196 192Z', colour, 'opacity="0.75"'),
  box(34, 70, 162, 122, 0, '#FFFFFF'),
  path('M34 150C84 128 130 176 196 142V192H34Z', colour),
  path(word(brand, 25, 46, 106, 138), colour),
  path(word(strength, 13, 46, 127, 138), INK),
  path(word(amount, 12, 46, 183, 84), '#FFFFFF'),
  path(glyph(sign, 34, 172, 172), '#FFFFFF'),
];

/**
 * The text is placed at x = 120, the middle of the canvas, so left has to be 120 minus half the
 * width: the bottle's 76 with 88, the dropper's 84 with 72 and the jar's 68 with 104 all fit. The
 * height is 74 for each of them, and the amount stands on the lower band, from top + 58 to top +
 * 74. Callers put the label last, since SVG paints later elements over earlier ones.
 */
const label = ({ brand, strength, colour, amount }: Pack, top: number, left: number, width: number) => [
  box(left, top, width, 74, 0, '#FFFFFF'),
  box(left, top, width, 6, 0, colour),
  box(left, top + 58, width, 16, 0, colour),
  path(word(brand, 19, 120, top + 31, width - 12, true), colour),
  path(word(strength, 11, 120, top + 48, width - 12, true), INK),
  path(word(amount, 10, 120, top + 70, width - 12, true), '#FFFFFF'),
];

const bottle = (pack: Pack) => [
  shadow(96),
  box(98, 38, 44, 30, 5, '#FFFFFF'),
  box(98, 38, 44, 30, 5, pack.colour, 'opacity="0.85"'),
  path('M102 66H138V76C138 82 164 86 164 104V186Q164 196 154 196H86Q76 196 76 186V104C76 86 102 82 102 76Z', '#C98A4B'),
  path('M84 104C84 92 96 88 100 84V192H86Q84 190 84 186Z', '#FFFFFF', 'opacity="0.22"'),
  ...label(pack, 108, 76, 88),
];

/**
 * The sides slope inwards, so the text gets less room the lower it stands: 70 for the brand, 66
 * for the strength, 62 for the amount.
 */
const squeezed = (pack: Pack) => [
  shadow(84),
  path('M74 42H166L154 166H86Z', '#FFFFFF'),
  path('M74 42H166L165 54H75Z', pack.colour, 'opacity="0.3"'),
  path('M84 146L156 146L154 166H86Z', pack.colour),
  box(94, 168, 52, 28, 5, pack.colour),
  path(word(pack.brand, 19, 120, 90, 70, true), pack.colour),
  path(word(pack.strength, 12, 120, 108, 66, true), INK),
  path(word(pack.amount, 11, 120, 128, 62, true), INK),
];

const dropper = (pack: Pack) => [
  shadow(78),
  path('M112 28H128L132 60H108Z', '#FFFFFF', 'stroke="#DFE6ED" stroke-width="2"'),
  box(100, 58, 40, 30, 5, pack.colour),
  path('M104 88H136C136 98 156 98 156 112V186Q156 196 146 196H94Q84 196 84 186V112C84 98 104 98 104 88Z', '#FFFFFF', 'stroke="#DFE6ED" stroke-width="2"'),
  ...label(pack, 114, 84, 72),
];

const jar = (pack: Pack) => [
  shadow(140),
  box(62, 58, 116, 34, 8, pack.colour),
  path('M68 92H172V182Q172 196 158 196H82Q68 196 68 182Z', '#FFFFFF', 'stroke="#DFE6ED" stroke-width="2"'),
  ...label(pack, 106, 68, 104),
];

/**
 * The sign takes the middle, so strength and amount share the one line at the bottom.
 */
const pouch = ({ brand, strength, colour, sign, amount }: Pack) => [
  shadow(150),
  path('M56 54Q120 44 184 54L190 188Q120 200 50 188Z', colour),
  path('M56 54Q120 44 184 54L185 72Q120 62 55 72Z', '#FFFFFF', 'opacity="0.35"'),
  `<circle cx="120" cy="122" r="40" fill="#FFFFFF" opacity="0.94"/>`,
  path(glyph(sign, 46, 120, 120), colour),
  path(word(brand, 16, 120, 72, 118, true), '#FFFFFF'),
  path(word(`${strength}  ${amount}`, 12, 120, 180, 112, true), '#FFFFFF'),
];

const thing = ({ brand, colour, sign }: Pack) => [
  `<circle cx="120" cy="104" r="72" fill="${colour}" opacity="0.14"/>`,
  path(glyph(sign, 104, 120, 104), colour),
  path(word(brand, 14, 120, 206, 190, true), INK),
];

type Shape = (pack: Pack) => string[];

/**
 * Keyed by the form of a CatalogueEntry. productPack destructures what it finds, so a form without
 * a row here would throw. The sign counts only for carton, pouch and thing, since the other shapes
 * don't read it: softgel and gummy name one, but their jar doesn't show it.
 */
const shapes: Record<string, [Shape, sign: string]> = {
  tablet: [carton, 'pill'],
  chewable: [carton, 'pill'],
  capsule: [carton, 'pill'],
  softgel: [jar, 'pill'],
  gummy: [jar, 'pill'],
  lozenge: [carton, 'candy'],
  sachet: [carton, 'package-variant-closed'],
  suppository: [carton, 'medical-bag'],
  nebule: [carton, 'lungs'],
  inhaler: [carton, 'lungs'],
  spray: [dropper, ''],
  drops: [dropper, ''],
  eyedrops: [dropper, ''],
  eardrops: [dropper, ''],
  syrup: [bottle, ''],
  suspension: [bottle, ''],
  lotion: [bottle, ''],
  shampoo: [bottle, ''],
  bottle: [bottle, ''],
  cream: [squeezed, ''],
  ointment: [squeezed, ''],
  gel: [squeezed, ''],
  tube: [squeezed, ''],
  jar: [jar, ''],
  powder: [jar, ''],
  piece: [pouch, 'medical-bag'],
  unit: [thing, 'medical-bag'],
};

/** Signs of things that aren't medicine. */
const signs: Record<string, string> = {
  Diapers: 'baby-face-outline', 'Baby Wipes': 'hand-wash', 'Nursing Pads': 'mother-nurse', 'Adhesive Bandages': 'bandage', 'Face Masks': 'face-mask',
  'Digital Thermometer': 'thermometer', 'Blood Pressure Monitor': 'heart-pulse', Toothbrush: 'toothbrush', 'Dental Floss': 'tooth',
  'Glucose Meter': 'diabetes', 'Glucose Test Strips': 'water', Lancets: 'needle', 'Pregnancy Test': 'human-pregnant', 'Sanitary Pads': 'flower-tulip',
};

/**
 * Finds the shape by form, the colour by brand and the sign by molecule, then joins the elements
 * the shape returns, in their order, inside one svg. Words are drawn as path data, so the picture
 * needs no font.
 */
export function productPack({ brand, molecule, strength, form, pack }: CatalogueEntry): string {
  const [shape, sign] = shapes[form];
  // The seed holds nothing but the brand, so its packs match whatever their form or strength.
  const colour = pick(chanceOf(`colour ${brand}`), colours);
  // A sign for the molecule wins over that of the form: a Toothbrush of the form unit shows a
  // toothbrush, not the medical bag. The amount is what follows the last comma and space of the
  // pack, so the pack needs one: "box, 10 pieces" would give "10 pieces".
  const drawn = shape({ brand, strength, colour, sign: signs[molecule] ?? sign, amount: pack.slice(pack.lastIndexOf(', ') + 2) });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" width="480" height="480"><rect width="240" height="240" fill="#F4F7FB"/>${drawn.join('')}</svg>`;
}
