// Portraits of the doctors: friendly, plain faces in a white coat, each its own.
import { chanceOf, pick } from '../chance';

/**
 * Pairs of face colour and a darker shade; the shade paints the neck, the ears and the line of the
 * nose.
 */
const skins = [
  ['#F3CBA5', '#E5B388'],
  ['#E8B98D', '#D6A273'],
  ['#D9A274', '#C58C5E'],
  ['#C68A5C', '#B0764A'],
] as const;
const hairs = ['#2B2523', '#3A2C26', '#1F1D22', '#4A342A'];
const backgrounds = ['#DCE8FB', '#D8F1EA', '#FCE9D6', '#EEE4FB', '#FBE1E8', '#E3EEF5'];
/**
 * Also the colours of the veils: a veiled doctor's veil matches her shirt.
 */
const shirts = ['#7FB2F0', '#8FD0C4', '#F2B27A', '#B79BE8', '#F0A0B4', '#9DB4C8'];

/**
 * The back is painted before the face and the front after it, so long hair falls behind the head
 * while the fringe lies on the forehead. Styles without a back leave that layer out.
 */
type Hair = { back?: string; front: string };

const men: Hair[] = [
  { front: 'M63 88C56 42 84 36 104 38C130 38 144 54 137 88C134 74 128 68 122 64C108 70 82 70 74 66C68 70 65 78 63 88Z' },
  { front: 'M63 86C58 50 78 38 100 38C122 38 142 50 137 86C134 72 130 62 118 58C100 62 92 58 80 56C70 62 66 74 63 86Z' },
  { front: 'M62 90C58 60 66 44 84 42C104 30 140 40 138 90C134 78 132 70 128 66C112 66 92 62 82 54C78 64 66 70 62 90Z' },
  // Receding
  { front: 'M63 90C60 74 62 60 72 52C70 62 67 74 66 86ZM137 90C140 74 138 60 128 52C130 62 133 74 134 86Z' },
];

const women: Hair[] = [
  // Long and straight
  { back: 'M58 92C52 40 82 32 100 32C118 32 148 40 142 92L148 158C132 166 68 166 52 158Z', front: 'M62 90C58 56 74 40 102 40C98 58 80 70 62 90ZM138 90C142 56 126 40 98 40C102 58 120 70 138 90Z' },
  // Bob
  { back: 'M56 100C48 42 80 32 100 32C120 32 152 42 144 100C146 118 140 128 130 130L70 130C60 128 54 118 56 100Z', front: 'M61 88C60 52 82 38 114 40C112 56 84 64 61 88ZM139 88C140 56 126 40 104 40C110 56 126 68 139 88Z' },
  // Bun
  { back: 'M82 34C82 14 118 14 118 34C116 46 84 46 82 34Z', front: 'M62 90C56 44 80 34 100 34C120 34 144 44 138 90C134 68 122 56 100 56C78 56 66 68 62 90Z' },
  // Wavy, to the shoulders
  { back: 'M54 104C44 44 80 30 102 32C126 32 154 46 146 102C152 118 150 140 138 148L62 148C50 140 48 120 54 104Z', front: 'M61 92C58 54 76 40 98 40C94 60 76 70 61 92ZM139 92C142 56 122 38 92 40C102 60 126 66 139 92Z' },
];

/**
 * The outer outline. Its sides reach down to 164, where the coat, painted later, covers the ends.
 */
const VEIL = 'M52 100C46 40 78 28 100 28C122 28 154 40 148 100C150 128 146 150 132 164L68 164C54 150 50 128 52 100Z';
/**
 * The opening for the face. Joined to VEIL in one path with the even-odd rule, it becomes a hole;
 * painted on its own it would cover the face.
 */
const VEIL_EDGE = 'M100 44C122 44 136 60 136 90C136 116 120 134 100 134C80 134 64 116 64 90C64 60 78 44 100 44Z';

/**
 * Makes all choices first, then stacks the layers from back to front: ground, back hair, face,
 * front hair or veil, coat. The same id has to give the same sequence of chances, or a doctor's
 * face would change between requests.
 */
export function portrait(id: string, sex: 'M' | 'F'): string {
  // The prefix sets this sequence apart from the one that hire draws from the bare id, so new
  // draws in the roster leave the faces alone.
  const chance = chanceOf(`portrait ${id}`);
  const [skin, shade] = pick(chance, skins);
  // The draws are taken in order, and each one that is added, removed or moved shifts those after
  // it. For a man this line draws nothing, because the sex is tested first.
  const veiled = sex === 'F' && chance() < 0.08;
  const grey = chance() < 0.18;
  // Grey hair skips the pick, so the style, shirt and background then come from earlier places in
  // the sequence.
  const hair = grey ? '#8C8F97' : pick(chance, hairs);
  const { back, front } = pick(chance, sex === 'M' ? men : women);
  const shirt = pick(chance, shirts);
  const background = pick(chance, backgrounds);
  const glasses = chance() < 0.3;
  const beard = sex === 'M' && chance() < 0.2;

  // Later shapes cover earlier ones: neck and ears lie under the face, glasses over the eyes.
  // Beard and glasses are false when not drawn and are filtered out before joining, or the word
  // "false" would end up in the picture.
  const face = [
    `<path d="M84 118H116V150C110 160 90 160 84 150Z" fill="${shade}"/>`,
    `<circle cx="64" cy="92" r="8" fill="${shade}"/><circle cx="136" cy="92" r="8" fill="${shade}"/>`,
    `<path d="M64 82C64 56 80 46 100 46C120 46 136 56 136 82C136 112 120 132 100 132C80 132 64 112 64 82Z" fill="${skin}"/>`,
    beard && `<path d="M66 96C70 110 84 104 100 104C116 104 130 110 134 96C132 118 118 133 100 133C82 133 68 118 66 96Z" fill="${hair}" opacity="0.28"/>`,
    `<circle cx="78" cy="102" r="7" fill="#F08A7C" opacity="0.28"/><circle cx="122" cy="102" r="7" fill="#F08A7C" opacity="0.28"/>`,
    `<g fill="#2B2A33"><ellipse cx="86" cy="89" rx="3.6" ry="4.6"/><ellipse cx="114" cy="89" rx="3.6" ry="4.6"/></g>`,
    `<g fill="none" stroke="${hair}" stroke-width="3" stroke-linecap="round"><path d="M79 79Q86 75 92 78"/><path d="M108 78Q114 75 121 79"/></g>`,
    `<path d="M97 99Q100 102 103 99" fill="none" stroke="${shade}" stroke-width="3" stroke-linecap="round"/>`,
    `<path d="M87 110Q100 123 113 110Q100 114 87 110Z" fill="#FFFFFF" stroke="#A8504A" stroke-width="2.4" stroke-linejoin="round"/>`,
    glasses &&
      `<g fill="#FFFFFF" fill-opacity="0.2" stroke="#4B5C6B" stroke-width="2.6"><circle cx="86" cy="90" r="11"/><circle cx="114" cy="90" r="11"/><path d="M97 89Q100 87 103 89" fill="none"/></g>`,
  ];
  // Painted after the head, so that it hides the lower end of the neck, of long hair and of the
  // veil.
  const coat = [
    `<path d="M14 204C16 168 48 154 80 148L100 170L120 148C152 154 184 168 186 204Z" fill="#FFFFFF"/>`,
    `<path d="M82 147L100 186L118 147C112 158 88 158 82 147Z" fill="${shirt}"/>`,
    `<path d="M80 147L72 162L86 168L100 196L114 168L128 162L120 147L100 184Z" fill="#EEF3F9"/>`,
    `<path d="M72 152C64 176 70 192 84 192M128 152C134 166 134 174 130 182" fill="none" stroke="#3F5273" stroke-width="4" stroke-linecap="round"/><circle cx="129" cy="187" r="6" fill="#3F5273"/><circle cx="129" cy="187" r="2.6" fill="#C9D8FF"/>`,
  ];
  // A veil replaces both layers of hair, but the hair colour still shows in the eyebrows.
  const head = veiled
    ? [...face, `<path d="${VEIL}${VEIL_EDGE}" fill="${shirt}" fill-rule="evenodd"/>`]
    : [back && `<path d="${back}" fill="${hair}"/>`, ...face, `<path d="${front}" fill="${hair}"/>`];

  // Kept outside the scaled group, so that it fills the square exactly.
  const ground = `<rect width="200" height="200" fill="${background}"/>`;
  const person = [...head, ...coat].filter(Boolean).join('');
  // The person is enlarged first and moved afterwards: the point 100,100 becomes 104,104 and then
  // 100,94, so the figure stays centred and rises a little. The coat's hem at 204 lands at about
  // 202, still below the edge at 200, so no gap shows.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400">${ground}<g transform="translate(-4 -10) scale(1.04)">${person}</g></svg>`;
}
