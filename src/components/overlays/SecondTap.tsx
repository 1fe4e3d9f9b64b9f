import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as two taps in a row may lie apart. */
const PAUSE = 400;

/**
 * Lies above what has just opened, for a moment, and takes its presses: the second tap of the one that opened it was
 * meant for what stood there before.
 */
export function SecondTap() {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), PAUSE);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : <View style={StyleSheet.absoluteFill} collapsable={false} aria-hidden />;
}
