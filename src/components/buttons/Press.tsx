import { Pressable, StyleSheet, type GestureResponderEvent, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii } from '../../assets/tokens';

export type PressProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** The answer to the finger: buttons shrink a little, lone signs dim, rows light up. */
  feedback?: keyof typeof feedbacks;
};

/** The press surface of every control: answers a touch at once. What takes longer runs in a `useAction`, once at a time. */
export function Press({ style, disabled, onPress, role = 'button', feedback = 'shrink', ...rest }: PressProps) {
  // Browsers press by the space bar only what has the role of a button.
  function onKeyDown(event: { key: string; preventDefault: () => void }) {
    if (event.key !== ' ' || role === 'button' || role === 'link' || disabled) return;
    event.preventDefault();
    onPress?.(event as unknown as GestureResponderEvent);
  }

  return (
    <Pressable
      role={role}
      disabled={disabled}
      onPress={onPress}
      {...rest}
      {...{ onKeyDown }}
      style={({ pressed }) => [styles.focusRing, feedback === 'dim' && styles.sign, style, pressed && feedbacks[feedback]]}
    />
  );
}

const feedbacks = StyleSheet.create({
  shrink: { opacity: 0.7, transform: [{ scale: 0.98 }] },
  dim: { opacity: 0.5 },
  light: { backgroundColor: Colors.bgLightBlue },
});

const styles = StyleSheet.create({
  // Only its colour and place: browsers draw it for whoever uses the keyboard.
  focusRing: { outlineColor: Colors.primary, outlineOffset: 2 },
  // The ring takes these corners.
  sign: { borderRadius: radii.card },
});
