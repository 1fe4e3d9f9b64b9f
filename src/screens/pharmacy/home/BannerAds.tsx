/*
 * Shows banners in a horizontal pager with a row of dots below. `current` is the picture whose dot
 * is marked, and it has two sources: scrolling derives it from the offset, and tapping a dot sets
 * it and scrolls there.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { banner1, banner3 } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';

/**
 * Each picture also serves as its own React key, so none may appear twice. The dots are laid out
 * for two: the first sits at the right end of its touch area, the other at the left of its own,
 * which keeps them close together.
 */
const banners = [banner3, banner1];

/** Two pictures to swipe through. */
export function BannerAds() {
  // As wide as the page's column.
  const width = useWindowDimensions().width - 2 * space(4);
  const list = useRef<ScrollView>(null);
  // With a width of 300, an offset of 270 gives ceil(0.9 - 0.9) = 0 and 271 gives 1. At offset 0
  // the sum is negative, and the maximum keeps it at 0.
  const [current, setCurrent] = useState(0);

  // Picture 1 begins one width along, at 300 for a width of 300. The index must stay within
  // `banners`.
  function goTo(index: number) {
    setCurrent(index);
    list.current?.scrollTo({ x: index * width });
  }

  return (
    <View>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        bounces={false}
        // The arrow keys turn the pictures, too.
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        // The first picture of which a tenth is still in sight.
        onScroll={({ nativeEvent }) => setCurrent(Math.max(0, Math.ceil(nativeEvent.contentOffset.x / width - 0.9)))}
      >
        {banners.map((banner) => (
          <Picture key={banner} source={banner} width={width} height={185} />
        ))}
      </ScrollView>
      <View role="tablist" style={styles.dots}>
        {banners.map((banner, index) => (
          <Press key={banner} role="tab" aria-label={`Picture ${index + 1}`} aria-selected={index === current} onPress={() => goTo(index)} style={[styles.touch, index === 0 && styles.first]}>
            <View style={[styles.dot, index === current && styles.current]} />
          </Press>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space(2), marginBottom: -space(4) },
  // The room for a finger lies outside of the two.
  touch: { width: 44, height: 44, justifyContent: 'center' },
  first: { alignItems: 'flex-end' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.textDarkGray },
  current: { width: 20, backgroundColor: Colors.primary },
});
