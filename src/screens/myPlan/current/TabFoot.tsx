import type { ReactNode } from 'react';
import { View } from 'react-native';

import { space } from '../../../assets/tokens';
import { PageFoot } from '../../../components/layout/PageFoot';

/** The foot of a tab reaches from edge to edge, as that of a page. */
export const TabFoot = ({ children }: { children: ReactNode }) => (
  <View style={{ marginHorizontal: -space(5) }}>
    <PageFoot line>{children}</PageFoot>
  </View>
);
