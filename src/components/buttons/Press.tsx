import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export type PressProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** The press surface of every button: answers a touch at once, and says what it is. */
export function Press({ style, disabled, ...rest }: PressProps) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: 0.7, transform: [{ scale: 0.98 }] }]}
    />
  );
}
