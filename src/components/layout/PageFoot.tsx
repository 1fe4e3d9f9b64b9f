import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';

type Props = {
  /** The ways on, the main one first. */
  children: ReactNode;
  /** A line above, for a page that scrolls under the foot. */
  line?: boolean;
};

/** The foot of every page that has its ways on at the bottom, in reach of the thumb. */
export function PageFoot({ children, line = false }: Props) {
  return <View style={[styles.foot, line && styles.line]}>{children}</View>;
}

const styles = StyleSheet.create({
  // At the bottom, also while the page above is still short.
  foot: { gap: space(2), marginTop: 'auto', paddingHorizontal: space(6), paddingTop: space(3), paddingBottom: space(4) },
  line: { borderTopWidth: 1, borderTopColor: Colors.lighterGray },
});
