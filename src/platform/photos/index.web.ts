import type { Measured, Smaller } from './photo';

export async function smallerPhoto({ uri, width, height }: Measured, { longest, quality }: Smaller): Promise<string> {
  const scale = Math.min(1, longest / Math.max(width, height));
  const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale));
  canvas.getContext('2d')?.drawImage(await createImageBitmap(await (await fetch(uri)).blob()), 0, 0, canvas.width, canvas.height);
  return `${URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality }))}#/photo.jpg`;
}
