import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { Measured, Smaller } from './photo';

/** Makes a photo small enough to travel, as a JPEG file of its own. */
export async function smallerPhoto({ uri, width, height }: Measured, { longest, quality }: Smaller): Promise<string> {
  const photo = ImageManipulator.manipulate(uri);
  const scale = longest / Math.max(width, height);
  if (scale < 1) photo.resize({ width: Math.round(width * scale) });
  return (await (await photo.renderAsync()).saveAsync({ compress: quality, format: SaveFormat.JPEG })).uri;
}
