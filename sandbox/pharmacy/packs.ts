/**
 * Describes the forms that products come in, with the sizes sold and the wording for each size.
 * Forms that go by the piece and forms measured in a unit have a builder each. The catalogue looks
 * a form up by the first word of a kind and makes one product per size.
 */
type Form = {
  label: string;
  /** How much is in a pack, how a pack is called, and what it adds to the name. */
  packs: number[];
  pack: (size: number) => string;
  short: (size: number) => string;
};

const counted = (label: string, packs: number[], many = `${label.toLowerCase()}s`): Form => ({
  label,
  packs,
  pack: (size) => (size === 1 ? `1 ${label.toLowerCase()}` : `${size} ${many}`),
  // The leading space is needed, since the catalogue appends this directly to the brand: 30 adds "
  // 30s", a single piece nothing.
  short: (size) => (size === 1 ? '' : ` ${size}s`),
});

const filled = (label: string, packs: number[], unit = 'ml'): Form => ({
  label,
  packs,
  pack: (size) => `${size} ${unit}`,
  short: (size) => ` ${size} ${unit}`,
});

/**
 * Packs go from small to large, because the catalogue takes 6 percent off the piece price for each
 * step along the list.
 */
export const forms: Record<string, Form> = {
  tablet: counted('Tablet', [10, 30, 100]),
  capsule: counted('Capsule', [10, 30, 100]),
  softgel: counted('Softgel', [30, 100]),
  chewable: counted('Chewable tablet', [30, 100], 'chewables'),
  gummy: counted('Gummy', [60], 'gummies'),
  lozenge: counted('Lozenge', [12, 24]),
  sachet: counted('Sachet', [5, 30]),
  suppository: counted('Suppository', [5], 'suppositories'),
  nebule: counted('Nebule', [5, 30]),
  syrup: filled('Syrup', [60, 120]),
  suspension: filled('Suspension', [60, 120]),
  drops: filled('Oral drops', [15]),
  eyedrops: filled('Eye drops', [5, 10]),
  eardrops: filled('Ear drops', [10]),
  spray: filled('Nasal spray', [15]),
  inhaler: filled('Inhaler', [200], 'doses'),
  cream: filled('Cream', [5, 15], 'g'),
  ointment: filled('Ointment', [5, 15], 'g'),
  gel: filled('Gel', [20], 'g'),
  lotion: filled('Lotion', [60, 120]),
  shampoo: filled('Shampoo', [60]),
  bottle: filled('Bottle', [250, 500]),
  tube: filled('Tube', [50, 100]),
  jar: filled('Jar', [50, 100], 'g'),
  powder: filled('Powder', [400, 800], 'g'),
  piece: counted('Pack', [20, 40], 'pieces'),
  unit: counted('Piece', [1]),
};
