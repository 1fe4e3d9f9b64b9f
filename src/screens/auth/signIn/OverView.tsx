/*
 * Shows a few slides side by side, with a dot for each and a button that leads to LoginMain. The
 * scroll position decides which slide is current: a swipe and a tap on a dot both move the
 * ScrollView, and its onScroll then sets `page`, which colours the dots.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { overview1, overview2, overview3 } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Icon } from '../../../components/Icon';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { FeatureItem } from './FeatureItem';

const description = 'One-Stop-Shop for Your Healthcare Needs';

/**
 * The dots and their labels are counted from this list, so a slide added here gets its dot without
 * further work. The index can serve as key because the list never changes its order.
 */
const slides = [
  { picture: overview1, description },
  { picture: overview2, description },
  { picture: overview3, description },
];

/** What VeloraMD is, for whoever opens it without a session. */
export function OverView() {
  const navigation = useNavigation();
  // The width turns offsets into pages and back, which needs slides as wide as the window. At 390,
  // the third dot scrolls to 2 × 390 = 780, and 780 / 390 gives page 2 again.
  const { width, height } = useWindowDimensions();
  // Used as the margin under the button, to keep it above the system's bottom bar on a full screen
  // page.
  const { bottom } = useSafeAreaInsets();
  const pager = useRef<ScrollView>(null);
  // Counted from 0 and rounded from the offset, so the dot changes halfway: at a width of 390, an
  // offset of 200 is 0.51 of a page and already gives 1.
  const [page, setPage] = useState(0);

  function onGetStarted() {
    logEventWithDefaultKey('walkthrough_register_login', 'clicked Get Started button');
    navigation.navigate('LoginMain');
  }

  return (
    <BaseScreen fullScreen>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        style={{ flex: 1 }}
      >
        {slides.map((slide, index) => (
          <FeatureItem key={index} {...slide} />
        ))}
      </ScrollView>
      <View style={[styles.block, { height: height * 0.15, marginBottom: bottom }]}>
        <View style={styles.dots}>
          {slides.map((_, index) => (
            <Pressable
              key={index}
              role="button"
              aria-label={`Slide ${index + 1} of ${slides.length}`}
              aria-current={index === page}
              hitSlop={17}
              onPress={() => pager.current?.scrollTo({ x: index * width })}
            >
              <Icon name="circle" size={10} color={index === page ? Colors.primary : Colors.textDarkGray} />
            </Pressable>
          ))}
        </View>
        <NextButton title="Get Started" onPress={onGetStarted} />
      </View>
    </BaseScreen>
  );
}

/**
 * The gap of 34 is twice the dots' hitSlop of 17, so the touch areas of two neighbours meet
 * without overlapping.
 */
const styles = StyleSheet.create({
  block: { justifyContent: 'center', gap: space(4), marginHorizontal: 20 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 34 },
});
