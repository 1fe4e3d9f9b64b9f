/*
 * Shrinks a photo on a canvas outside the page and returns the address of a JPEG blob.
 */
import type { Smaller } from './photo';

export async function smallerPhoto(uri: string, { longest, quality }: Smaller): Promise<string> {
  const photo = await createImageBitmap(await (await fetch(uri)).blob());
  // Capped at 1, so nothing is enlarged: 4000 by 3000 with `longest` 2000 gives 0.5, hence 2000 by
  // 1500.
  const scale = Math.min(1, longest / Math.max(photo.width, photo.height));
  const canvas = new OffscreenCanvas(Math.round(photo.width * scale), Math.round(photo.height * scale));
  canvas.getContext('2d')?.drawImage(photo, 0, 0, canvas.width, canvas.height);
  return `${URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality }))}#/photo.jpg`;
}
