import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

import { Colors } from '../../assets/colors';
import { loadingGif } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { useBackGuard } from '../overlays/useBackGuard';
import { Picture } from '../Picture';
import { Text } from '../Text';

/** A whole page of waiting, which the back key doesn't leave. */
export function RetrievingData({ title }: { title?: string }) {
  const turn = useSharedValue(0);
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }));
  useBackGuard(() => true);

  useEffect(() => {
    turn.value = withRepeat(withTiming(360, { duration: 1100, easing: Easing.linear }), -1);
  }, [turn]);

  return (
    <View style={styles.page} aria-busy>
      <View style={styles.circle}>
        <Animated.View style={turning}>
          <Picture source={loadingGif} width={96} height={96} />
        </Animated.View>
      </View>
      <Text font="Gilroy-Bold" size="lg" color={Colors.secondaryBlack} align="center" role="status">
        {title || 'We are retrieving your data please wait.'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), padding: space(8), backgroundColor: Colors.white },
  circle: { width: 220, height: 220, alignItems: 'center', justifyContent: 'center', borderRadius: 110, backgroundColor: Colors.bgLightBlue },
});
