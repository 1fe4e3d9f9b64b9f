/**
 * Shrinks the picture onto a small canvas and takes the pixel whose channels lie furthest apart.
 */
const SIDE = 24;

/** One strong colour of the picture at an address, as #RRGGBB. */
export async function strongColor(url: string, fallback: string): Promise<string> {
  const image = new Image();
  // Without this, a picture from another origin would taint the canvas and getImageData would
  // throw.
  image.crossOrigin = 'anonymous';
  image.src = url;
  await image.decode();

  const canvas = new OffscreenCanvas(SIDE, SIDE).getContext('2d');
  if (!canvas) return fallback;
  canvas.drawImage(image, 0, 0, SIDE, SIDE);
  const { data } = canvas.getImageData(0, 0, SIDE, SIDE);

  // A range has to exceed 40: the pixel 200, 150, 170 has 50 and gives #c896aa, while greys leave
  // the fallback.
  let strongest = { range: 40, color: fallback };
  for (let i = 0; i < data.length; i += 4) {
    const pixel = [data[i], data[i + 1], data[i + 2]];
    const range = Math.max(...pixel) - Math.min(...pixel);
    if (range > strongest.range) strongest = { range, color: `#${pixel.map((part) => part.toString(16).padStart(2, '0')).join('')}` };
  }
  return strongest.color;
}
