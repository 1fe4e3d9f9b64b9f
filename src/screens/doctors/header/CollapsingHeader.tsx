/*
 * Draws a header over the page that closes as the page scrolls. The scroll offset and the measured
 * description height go through headerAt into one derived value, and every animated style reads
 * its measures from there, so the parts move in step. Laying out the description reports its
 * height back to the header state, which changes the distance over which the header closes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { Text } from '../../../components/Text';
import { clipped } from './clipped';
import { HEADING_DESCRIPTION_MARGIN_TOP, headerAt } from './collapse';
import { HeaderActions } from './HeaderActions';
import type { HeaderState } from './useCollapsingHeader';

type Props = {
  header: HeaderState;
  /** Fills the round place above the title. */
  picture: ReactNode;
  title: string;
  description: string;
  /** Lies behind everything. */
  background?: ReactNode;
  /** Space above the top row. */
  marginTop?: number;
  /** Casts a shadow on the page. */
  raised?: boolean;
  /** A row that stays when the header has closed. */
  children?: ReactNode;
};

/** A page's header that shrinks to its top row, its title and its tabs as the page scrolls. */
export function CollapsingHeader({ header: { sizes, y, descHeight, setDescHeight }, picture, title, description, background, marginTop, raised, children }: Props) {
  // Sizes and description height are plain values caught by the worklet, so they are listed as
  // dependencies; y is a shared value and is followed without that.
  const now = useDerivedValue(() => headerAt(y.value, sizes, descHeight), [sizes, descHeight]);
  const frame = useAnimatedStyle(() => ({ height: now.value.height }));
  const logo = useAnimatedStyle(() => ({
    width: now.value.logoSize,
    height: now.value.logoSize,
    borderRadius: now.value.logoSize / 2,
    opacity: 1 - now.value.closed,
  }));
  // The title moves into the top row as the header closes: 45 to the right past the back button,
  // with 120 kept free at the end for the other buttons. Halfway that is 22.5 and 60.
  const heading = useAnimatedStyle(() => ({
    marginTop: now.value.titleMarginTop,
    marginRight: now.value.titleMarginEnd,
    transform: [{ translateX: now.value.titleShift }, { translateY: now.value.titleRise }],
  }));
  // The line is 34 high for the open size of 26 and 28 for the closed size of 20.
  const headingText = useAnimatedStyle(() => ({ fontSize: now.value.titleSize, lineHeight: now.value.titleSize + 2 * TAIL }));
  const fading = useAnimatedStyle(() => ({ opacity: 1 - now.value.closed }));
  // Moves the tabs up over the faded description, which still takes its room in the layout.
  const tabs = useAnimatedStyle(() => ({ transform: [{ translateY: now.value.tabsRise }] }));

  return (
    <Animated.View style={[styles.frame, clipped, raised && styles.raised, frame]}>
      {background}
      <View style={{ height: marginTop }} />
      <HeaderActions />
      <Animated.View style={[styles.logo, { marginTop: sizes.LOGO_MARGIN_TOP }, logo]}>{picture}</Animated.View>
      <Animated.View style={[styles.side, heading]}>
        <Animated.Text role="heading" numberOfLines={1} allowFontScaling={false} style={[styles.title, headingText]}>
          {title}
        </Animated.Text>
      </Animated.View>
      <Animated.View style={[styles.side, styles.description, fading]}>
        {description !== '' && (
          <Text
            size="sm"
            color={Colors.secondaryBlack}
            onLayout={({ nativeEvent: { layout } }) => setDescHeight(layout.height)}
            style={{ lineHeight: 16 }}
          >
            {description}
          </Text>
        )}
      </Animated.View>
      <Animated.View style={tabs}>{children}</Animated.View>
    </Animated.View>
  );
}

/** Room in the title's line for letters that reach below it. */
const TAIL = 4;

/**
 * The title's margins, -7 and -1, add up to -8 and take back the 8 that TAIL adds to its line
 * height, so it takes up only its font size.
 */
const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, backgroundColor: Colors.white },
  raised: { boxShadow: '0 1px 2.2px rgba(0, 0, 0, 0.22)' },
  logo: { marginLeft: 15, marginBottom: 4, overflow: 'hidden' },
  side: { paddingHorizontal: 15 },
  title: { marginTop: -TAIL - 3, marginBottom: -TAIL + 3, fontFamily: Fonts['Gilroy-Bold'], color: Colors.black },
  description: { marginTop: HEADING_DESCRIPTION_MARGIN_TOP },
});
