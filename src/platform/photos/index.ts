import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { Smaller } from './photo';

/** Makes a photo small enough to travel, as a JPEG file of its own. */
export async function smallerPhoto(uri: string, { longest, quality }: Smaller): Promise<string> {
  const photo = await ImageManipulator.manipulate(uri).renderAsync();
  const scale = longest / Math.max(photo.width, photo.height);
  const smaller = scale < 1 ? await ImageManipulator.manipulate(photo).resize({ width: Math.round(photo.width * scale) }).renderAsync() : photo;
  return (await smaller.saveAsync({ compress: quality, format: SaveFormat.JPEG })).uri;
}
