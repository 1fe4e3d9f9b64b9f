import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '../Icon';

/** The cross in the corner of a dialog or sheet. */
export function CloseCross({ onPress, color }: { onPress: () => void; color?: string }) {
  return (
    <Pressable role="button" aria-label="Close" onPress={onPress} style={({ pressed }) => [styles.cross, pressed && styles.pressed]}>
      <Icon name="close" size={24} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cross: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
