import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

type Picture = { uri: string; width: number; height: number };

/** Makes a photo small enough to travel, as a JPEG file of its own. `longest`: pixels of its longer side. */
export async function smallerPhoto({ uri, width, height }: Picture, { longest, quality }: { longest: number; quality: number }): Promise<string> {
  const photo = ImageManipulator.manipulate(uri);
  const scale = longest / Math.max(width, height);
  if (scale < 1) photo.resize({ width: Math.round(width * scale) });
  return (await (await photo.renderAsync()).saveAsync({ compress: quality, format: SaveFormat.JPEG })).uri;
}
