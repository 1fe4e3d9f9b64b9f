/*
 * Centres an activity indicator on a dimmed ground, in one of two looks. It decides nothing about
 * when it shows: mounting it starts it, and the caller removes it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Colors } from '../../assets/colors';
import { radii, shadows } from '../../assets/tokens';
import { dim } from './Centered';

export function LoadingSpinner({ look = 'box' }: { look?: 'box' | 'veil' }) {
  // The veil puts a white indicator straight on the blue ground, which replaces the light one of
  // `styles.page`, and has no fade of its own.
  if (look === 'veil') {
    return (
      <View style={[styles.page, { backgroundColor: dim.blue }]}>
        <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Loading" />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <Animated.View style={[styles.box, appearing]}>
        <ActivityIndicator size="large" color={Colors.bgBlue} accessibilityLabel="Loading" />
      </Animated.View>
    </View>
  );
}

/**
 * Without a `to` step the fade ends at the box's own opacity, which is 1.
 */
const appearing = { animationName: { from: { opacity: 0 } }, animationDuration: '200ms' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: dim.light },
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
