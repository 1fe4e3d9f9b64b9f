import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { memo, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import { useReducedMotion } from '../platform/reducedMotion';

type Props = {
  /** A picture of the app, or an address. Nothing counts as a picture that doesn't load. */
  source?: number | string | ImageSource | null;
  width: number | '100%';
  height: number;
  /** What screen readers say; without it the picture is decoration. */
  label?: string;
  /** Stands in while the picture loads, and for good when it doesn't. */
  fallback?: number;
  contentFit?: ImageProps['contentFit'];
  /** Which part stays where the room is too small; the middle when absent. */
  contentPosition?: ImageProps['contentPosition'];
  onLoad?: () => void;
  style?: StyleProp<ImageStyle>;
};

/** A picture that keeps its room from the first moment, so that nothing jumps when it arrives. */
export const Picture = memo(function Picture({ source, width, height, label, fallback, contentFit = 'contain', contentPosition, onLoad, style }: Props) {
  const [failed, setFailed] = useState<Props['source']>();
  const isStill = useReducedMotion();
  const missing = !source || failed === source;
  return (
    <Image
      source={missing ? fallback : source}
      placeholder={fallback}
      placeholderContentFit={contentFit}
      contentFit={contentFit}
      contentPosition={contentPosition}
      transition={typeof source === 'string' && !isStill ? 150 : 0}
      onLoad={onLoad}
      onError={() => setFailed(source)}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ''}
      aria-hidden={!label}
      recyclingKey={typeof source === 'string' ? source : undefined}
      style={[{ width, height }, style]}
    />
  );
});
