import { View } from 'react-native';

import { space } from '../../assets/tokens';
import { ShimmerLoading } from '../lists/ShimmerLoading';
import type { SpecializationLayout } from './SpecializationGrid';

/** Two rows of tiles and the button below: what follows on the page keeps its place. */
const SHORT = 2 * 120 + 38;

export function SpecializationsLoading({ type }: { type: SpecializationLayout }) {
  const tiles = type === 'full' ? 3 : 4;
  return (
    <View style={{ gap: space(5), minHeight: type === 'short' ? SHORT : undefined }}>
      <ShimmerLoading type={type} tiles={tiles} iconType="imageInverted" />
      <ShimmerLoading type={type} tiles={tiles} iconType="imageInverted" />
    </View>
  );
}
