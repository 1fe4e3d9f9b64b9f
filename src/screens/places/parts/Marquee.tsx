import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Text } from '../../../components/Text';

/** Room after the text's end, so that the last letter isn't at the edge when it turns. */
const REST = 30;

/** A bold line that moves to and fro when it doesn't fit. */
export function Marquee({ children }: { children: string }) {
  const still = useReducedMotion();
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const hidden = length - room;

  if (still || (room > 0 && length > 0 && hidden <= 1)) {
    return (
      <Text font="Gilroy-Bold" size="md" numberOfLines={1}>
        {children}
      </Text>
    );
  }
  return (
    // Phones measure a line at its full length only inside of what scrolls.
    <ScrollView horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)} style={styles.window}>
      <Animated.View style={[hidden > 1 && passing, hidden > 1 && { animationName: { to: { transform: [{ translateX: -hidden - REST }] } } }]} onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}>
        <Text font="Gilroy-Bold" size="md" numberOfLines={1}>
          {children}
        </Text>
      </Animated.View>
    </ScrollView>
  );
}

const passing = {
  animationDuration: '10s',
  animationDelay: '1s',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'linear',
} as const;

const styles = StyleSheet.create({
  window: { flexGrow: 0, pointerEvents: 'none' },
});
