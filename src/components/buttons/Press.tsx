import { useRef } from 'react';
import { Pressable, type GestureResponderEvent, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export type PressProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** The press surface of every control: answers a touch at once, and takes no second one while the work of the first runs. */
export function Press({ style, disabled, onPress, role = 'button', ...rest }: PressProps) {
  const working = useRef(false);

  function press(event: GestureResponderEvent) {
    if (working.current) return;
    const work = onPress?.(event) as unknown as Promise<unknown> | undefined;
    if (typeof work?.finally !== 'function') return;
    working.current = true;
    void work.finally(() => void (working.current = false));
  }

  // Browsers press by the space bar only what has the role of a button.
  function onKeyDown(event: { key: string; preventDefault: () => void }) {
    if (event.key !== ' ' || role === 'button' || role === 'link' || disabled) return;
    event.preventDefault();
    press(event as unknown as GestureResponderEvent);
  }

  return (
    <Pressable
      role={role}
      disabled={disabled}
      onPress={press}
      {...rest}
      {...{ onKeyDown }}
      style={({ pressed }) => [style, pressed && { opacity: 0.7, transform: [{ scale: 0.98 }] }]}
    />
  );
}
