import { Image } from 'expo-image';

import { strengthen } from './mean';

/** One strong colour of the picture at an address, as #RRGGBB. */
export async function strongColor(url: string, fallback: string): Promise<string> {
  const blurhash = await Image.generateBlurhashAsync(url, [1, 1]);
  return (blurhash && strengthen(blurhash)) ?? fallback;
}
