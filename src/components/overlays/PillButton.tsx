/*
 * A rounded button that shows either its title or a spinner. While it loads, the title stays as
 * its accessible name.
 */
import { ActivityIndicator, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';

type Props = {
  title: string;
  onPress: () => void;
  bg?: string;
  fontColor?: string;
  /**
   * Blocks presses as `disabled` does, but keeps full opacity; only `disabled` dims the button, to
   * 0.5.
   */
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function PillButton({ title, onPress, bg = Colors.white, fontColor = Colors.primary, loading, disabled, style }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={onPress}
      style={({ pressed }) => [styles.pill, { backgroundColor: bg, opacity: disabled ? 0.5 : pressed ? 0.75 : 1 }, style]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={fontColor} />
      ) : (
        <Text font="Gilroy-Bold" size="md" color={fontColor} align="center">
          {title}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * A radius of 100 keeps the ends fully round up to a height of 200.
 */
const styles = StyleSheet.create({
  pill: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 12, borderRadius: 100 },
});
