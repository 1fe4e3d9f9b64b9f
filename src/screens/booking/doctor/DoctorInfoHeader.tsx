/*
 * Draws a bar whose look follows one shared scroll offset. The white ground, the title and both
 * faces of the round buttons take their opacity from it in animated styles, so scrolling needs no
 * React render here. `closed` turns the offset into a share from 0 to 1 for the ground and the
 * buttons; the title has a later range of its own.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import type { IconKey } from '../../../assets/icons';
import { Press } from '../../../components/buttons/Press';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { INTERPOLATE_DISTANCE, MAX_HEIGHT, MIN_HEADER_HEIGHT } from './headerSizes';

/** Floats over the cover picture and turns into a title bar as the page scrolls: only colours change, on the UI side. */
export function DoctorInfoHeader({ index, name }: { index: SharedValue<number>; name: string }) {
  // The inset goes in as padding, so the row stays below the status bar while the ground still
  // fills the strip behind it.
  const { top } = useSafeAreaInsets();
  const ground = useAnimatedStyle(() => ({ opacity: closed(index.value) }));
  // The name starts 40 later than the ground, so it doesn't show over the picture: at 240 the
  // ground is 0.8 opaque and the title 0, at 245 they are 0.9 and 0.5, at 250 both are 1.
  const title = useAnimatedStyle(() => ({
    opacity: interpolate(index.value, [INTERPOLATE_DISTANCE + 40, MAX_HEIGHT], [0, 1], Extrapolation.CLAMP),
  }));
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.ground, ground]} />
      <View style={styles.row}>
        <RoundButton label="Go back" icon="backArrow" index={index} />
        <Animated.View style={[styles.title, title]}>
          <Text role="heading" font="Gilroy-Bold" size="lg" numberOfLines={1}>
            {name}
          </Text>
        </Animated.View>
        {/* The search that led here lies one screen back. */}
        <RoundButton label="Back to the search" icon="searchPlaceholder" index={index} />
      </View>
    </View>
  );
}

/**
 * Gives 0 up to offset 200, 0.5 at 225 and 1 from 250 on; the clamp keeps a pull or a long scroll
 * within that range. It must stay a worklet, because the animated styles call it on the UI thread.
 */
function closed(y: number) {
  'worklet';
  return interpolate(y, [INTERPOLATE_DISTANCE, MAX_HEIGHT], [0, 1], Extrapolation.CLAMP);
}

/**
 * Two copies of the icon lie on each other, white on a dark circle and dark on none. Their
 * opacities add up to 1, so one fades in as the other leaves.
 */
function RoundButton({ label, icon, index }: { label: string; icon: IconKey; index: SharedValue<number> }) {
  const goBack = useGoBack();
  const overPicture = useAnimatedStyle(() => ({ opacity: 1 - closed(index.value) }));
  const onWhite = useAnimatedStyle(() => ({ opacity: closed(index.value) }));
  return (
    <Press aria-label={label} onPress={goBack} hitSlop={4} feedback="dim" style={styles.button}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.button, styles.circle, overPicture]}>
        <Icon name={icon} size={28} color={Colors.white} />
      </Animated.View>
      <Animated.View style={onWhite}>
        <Icon name={icon} size={28} />
      </Animated.View>
    </Press>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  ground: { backgroundColor: Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: MIN_HEADER_HEIGHT, paddingHorizontal: 15, gap: 12 },
  title: { flex: 1 },
  button: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  circle: { backgroundColor: 'rgba(0, 0, 0, 0.18)' },
});
