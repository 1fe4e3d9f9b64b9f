const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** Greys have no hue to strengthen. */
const PALEST = 12;

/** The picture's mean hue as a strong colour, out of its smallest blurhash, whose last four digits hold the mean. */
export function strengthen(blurhash: string): string | undefined {
  const mean = [...blurhash.slice(2, 6)].reduce((sum, digit) => sum * digits.length + digits.indexOf(digit), 0);
  const parts = [mean >> 16, (mean >> 8) & 255, mean & 255];
  const [lowest, highest] = [Math.min(...parts), Math.max(...parts)];
  if (highest - lowest < PALEST) return undefined;
  return `#${parts.map((part) => Math.round(30 + (130 * (part - lowest)) / (highest - lowest)).toString(16)).join('')}`;
}
