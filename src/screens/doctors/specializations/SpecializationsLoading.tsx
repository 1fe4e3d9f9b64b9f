/*
 * Draws two shimmer blocks of the given layout, one above the other, to fill the place of
 * specializations that are still on their way.
 */
import { View } from 'react-native';

import { space } from '../../../assets/tokens';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import type { SpecializationLayout } from './SpecializationGrid';

export function SpecializationsLoading({ type }: { type: SpecializationLayout }) {
  return (
    <View style={{ gap: space(5) }}>
      <ShimmerLoading type={type} iconType="imageInverted" />
      <ShimmerLoading type={type} iconType="imageInverted" />
    </View>
  );
}
