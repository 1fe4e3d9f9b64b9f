import { memo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../assets/colors';
import { Icon } from '../Icon';
import { Text } from '../Text';

type Key = { char: string; type?: 'clear' | 'delete' };

const rows: Key[][] = [
  [{ char: '1' }, { char: '2' }, { char: '3' }],
  [{ char: '4' }, { char: '5' }, { char: '6' }],
  [{ char: '7' }, { char: '8' }, { char: '9' }],
  [{ char: 'C', type: 'clear' }, { char: '0' }, { char: 'del', type: 'delete' }],
];

const labels = { clear: 'Clear', delete: 'Delete' };

/** What a sign-in screen shows beside the pad. */
const BESIDE = 362;

/** On a low window the keys shrink, so that nobody has to scroll to sign in. */
function useKeySize(): number {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return Math.max(44, Math.min(70, (height - top - bottom - BESIDE) / 5));
}

/** An MPIN's entry after a press on the pad. */
export function pressed(entry: string, char: string): string {
  if (char === 'C') return '';
  if (char === 'del') return entry.slice(0, -1);
  return entry.length < 4 ? entry + char : entry;
}

type Props = {
  /** Given the key's digit, "C" or "del". */
  onPadPress: (char: string) => void;
  disabled?: boolean;
};

/** The app's own number keys: an MPIN never passes through the phone's keyboard. */
export const Pad = memo(function Pad({ onPadPress, disabled = false }: Props) {
  const size = useKeySize();
  return (
    <View style={[styles.pad, { height: size * 5 }, disabled && styles.disabled]}>
      {rows.map((row) => (
        <View key={row[0].char} style={styles.row}>
          {row.map(({ char, type }) => (
            <Pressable
              key={char}
              role="button"
              aria-label={type ? labels[type] : char}
              disabled={disabled}
              onPress={() => onPadPress(char)}
              style={({ pressed }) => [styles.key, { width: size, height: size }, pressed && styles.pressed]}
            >
              {type === 'delete' ? (
                <Icon name="back_arrow" size={28} color={Colors.iconBlackerGray} />
              ) : (
                <Text font="Gilroy-Bold" size={size * 0.52}>
                  {char}
                </Text>
              )}
            </Pressable>
          ))}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  pad: { width: '100%', maxWidth: 350, alignSelf: 'center', justifyContent: 'space-evenly' },
  disabled: { opacity: 0.5 },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 35,
    borderColor: Colors.lighterGray,
  },
  pressed: { backgroundColor: Colors.lighterGray },
});
