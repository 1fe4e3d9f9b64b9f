/*
 * Shows the cover picture in a frame of fixed height, or a user icon when there is no url. The
 * frame scrolls with the page and clips what the animated layer inside it moves or scales.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { device } from '../../../platform/device';
import { MAX_HEIGHT } from './headerSizes';

/**
 * With a top inset of 24 this is 250 + 24 + 20 = 294. The loader uses it too, so both must keep to
 * this one hook.
 */
export const useCoverHeight = () => MAX_HEIGHT + useSafeAreaInsets().top + 20;

/** The doctor's photo over the whole width. On Android it grows when pulled and leaves more slowly than the page. */
export function ProfilePic({ url, scrollYValue, name }: { url: string | null | undefined; scrollYValue: SharedValue<number>; name: string }) {
  const height = useCoverHeight();
  const moves = device.system === 'android';
  const parallax = useAnimatedStyle(() => {
    // An empty style leaves the picture to scroll like the rest of the page.
    if (!moves) return {};
    const [y, at] = [scrollYValue.value, [-100, 0, height + 100]];
    // With a height of 294, an offset of 197 moves the picture down by 147 inside its frame, so it
    // leaves at about a quarter of the page's speed. The scale is 1 from offset 0 on and 1.5 at
    // -50.
    return { transform: [{ scale: interpolate(y, [-100, 0], [2, 1], { extrapolateRight: 'clamp' }) }, { translateY: interpolate(y, at, [-100, 0, height], { extrapolateRight: 'clamp' }) }] };
  });
  return (
    <View style={[styles.cover, { height }]}>
      {url ? (
        <Animated.View style={[StyleSheet.absoluteFill, parallax]}>
          <Picture source={url} width="100%" height={height} contentFit="cover" contentPosition="top" label={name} />
        </Animated.View>
      ) : (
        <View style={styles.nobody}>
          <Icon name="user" size={70} color={Colors.white} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.bgLightGray },
  nobody: { width: 150, height: 150, borderRadius: 75, alignItems: 'center', justifyContent: 'center', backgroundColor: '#C3CFD9' },
});
