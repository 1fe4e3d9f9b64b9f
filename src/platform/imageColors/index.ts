import { Image } from 'expo-image';

const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** One strong colour of the picture at an address, as #RRGGBB. */
export async function strongColor(url: string, fallback: string): Promise<string | undefined> {
  // The last four digits of the smallest blurhash are the picture's mean colour.
  const hash = await Image.generateBlurhashAsync(url, [1, 1]);
  if (!hash) return fallback;
  const mean = [...hash.slice(2, 6)].reduce((sum, digit) => sum * 83 + digits.indexOf(digit), 0);
  return `#${mean.toString(16).padStart(6, '0')}`;
}
