import { useEffect, useState } from 'react';

import { strongColor } from '../../../platform/imageColors';
import { wait } from '../../../utils/wait';
import { hexToRgba } from './hexToRgba';

const FOREST = '#228B22';
/** Nobody waits longer for a colour. */
const PATIENCE = 3000;

/** The two ends of a gradient. */
export type Tint = { colorFadedRgb: string; colorHex: string };

const plain: Tint = { colorFadedRgb: 'rgba(0, 0, 0, 0)', colorHex: 'rgba(0, 0, 0, .2)' };

async function fetchColors(url: string): Promise<Tint> {
  const color = await Promise.race([strongColor(url, FOREST), wait(PATIENCE)]);
  return color ? { colorFadedRgb: hexToRgba(color, '0'), colorHex: hexToRgba(color, '.2') } : plain;
}

/** The picture's colour, clear and as a tint; absent while it is being found. Without a picture the tint is grey. */
export function useTint(pictureUrl: string | null): Tint | undefined {
  const [tint, setTint] = useState(pictureUrl ? undefined : plain);
  useEffect(() => {
    if (pictureUrl) fetchColors(pictureUrl).catch(() => plain).then(setTint);
  }, [pictureUrl]);
  return tint;
}
