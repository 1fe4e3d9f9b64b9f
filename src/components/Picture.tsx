import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { memo, useState } from 'react';
import { type ImageStyle, type StyleProp } from 'react-native';

type Props = {
  source: number | string | ImageSource;
  width: number;
  height: number;
  /** What screen readers say; without it the picture is decoration. */
  label?: string;
  /** Takes the place of a picture that doesn't load. */
  fallback?: number;
  contentFit?: ImageProps['contentFit'];
  style?: StyleProp<ImageStyle>;
};

/** A picture that keeps its room from the first moment, so that nothing jumps when it arrives. */
export const Picture = memo(function Picture({ source, width, height, label, fallback, contentFit = 'contain', style }: Props) {
  const [failed, setFailed] = useState<Props['source']>();
  const useFallback = fallback !== undefined && (failed === source || source === '');
  return (
    <Image
      source={useFallback ? fallback : source}
      placeholder={fallback}
      contentFit={contentFit}
      onError={() => setFailed(source)}
      accessible={Boolean(label)}
      aria-hidden={!label}
      alt={label ?? ''}
      recyclingKey={typeof source === 'string' ? source : undefined}
      style={[{ width, height }, style]}
    />
  );
});
