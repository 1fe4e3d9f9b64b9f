import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Colors } from '../../assets/colors';
import { radii, shadows } from '../../assets/tokens';
import { dim } from './Centered';

export function LoadingSpinner() {
  return (
    <View style={styles.page}>
      <Animated.View style={[styles.box, appearing]}>
        <ActivityIndicator size="large" color={Colors.bgBlue} accessibilityLabel="Loading" />
      </Animated.View>
    </View>
  );
}

/** A white one on a band across the page. */
export const LoadingBand = () => (
  <View style={styles.middle}>
    <View style={styles.band}>
      <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Loading" />
    </View>
  </View>
);

const appearing = { animationName: { from: { opacity: 0 } }, animationDuration: '200ms' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(30, 34, 46, 0.2)' },
  middle: { flex: 1, justifyContent: 'center' },
  band: { paddingVertical: 24, backgroundColor: dim.blue },
  box: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.panel,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
});
