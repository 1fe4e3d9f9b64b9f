import { useState } from 'react';
import { StyleSheet, type GestureResponderEvent, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii } from '../../assets/tokens';
import { useReducedMotion } from '../../platform/reducedMotion';
import { PressSurface } from './PressSurface';

export type PressProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** The answer to the finger: everything shrinks a little; lone signs dim besides, rows light up. */
  feedback?: keyof typeof feedbacks;
};

/** The press surface of every control: answers a touch at once. What takes longer runs in a `useAction`, once at a time. */
export function Press({ style, disabled, onPress, onPressIn, onPressOut, role = 'button', feedback = 'shrink', ...rest }: PressProps) {
  const [pressed, setPressed] = useState(false);
  const isStill = useReducedMotion();

  // Browsers press by the space bar only what has the role of a button.
  function onKeyDown(event: { key: string; preventDefault: () => void }) {
    if (event.key !== ' ' || role === 'button' || role === 'link' || disabled) return;
    event.preventDefault();
    onPress?.(event as unknown as GestureResponderEvent);
  }

  return (
    <PressSurface
      role={role}
      disabled={disabled}
      onPress={onPress}
      onPressIn={(event) => {
        setPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setPressed(false);
        onPressOut?.(event);
      }}
      {...rest}
      {...{ onKeyDown }}
      style={[
        styles.focusRing,
        feedback === 'dim' && styles.sign,
        !isStill && (pressed ? down : up),
        style,
        pressed && (isStill ? styles.paled : styles.shrunk),
        pressed && feedbacks[feedback],
      ]}
    />
  );
}

const down = { transitionProperty: 'transform', transitionDuration: '80ms', transitionTimingFunction: 'ease-out' } as const;
const up = { ...down, transitionDuration: '260ms' } as const;

const feedbacks = StyleSheet.create({
  shrink: {},
  dim: { opacity: 0.5 },
  light: { backgroundColor: Colors.bgLightBlue },
  grey: { backgroundColor: Colors.lightGray },
});

const styles = StyleSheet.create({
  // Only its colour and place: browsers draw it for whoever uses the keyboard.
  focusRing: { outlineColor: Colors.primary, outlineOffset: 2 },
  // The ring takes these corners.
  sign: { borderRadius: radii.card },
  shrunk: { transform: [{ scale: 0.97 }] },
  paled: { opacity: 0.7 },
});
