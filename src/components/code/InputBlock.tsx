import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';

type Props = {
  char: string;
  secure: boolean;
  /** How many characters have been entered so far. */
  length: number;
  index: number;
  error: boolean;
};

/** One cell of a code: an empty bar, a digit, or the dot that hides it. */
export function InputBlock({ char, secure, length, index, error }: Props) {
  /** The digit whose time to be read is over, as is that of one which stood here from the start. */
  const [seen, setSeen] = useState(char);
  const isLast = length === index + 1;

  useEffect(() => {
    if (!secure || !char) return undefined;
    const timer = setTimeout(() => setSeen(char), 1000);
    return () => {
      clearTimeout(timer);
      setSeen('');
    };
  }, [char, secure]);

  const masked = secure && (!isLast || seen === char);
  return (
    <View style={styles.cell} aria-hidden>
      {!char && <View style={[styles.bar, { backgroundColor: index === length ? Colors.secondaryBlack : Colors.lighterGray }]} />}
      {char !== '' && masked && <View style={styles.dot} />}
      {char !== '' && !masked && (
        <Text font="Gilroy-Bold" size="3xl" align="center" color={error ? Colors.danger : Colors.black}>
          {char}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { width: 30, height: 44, marginHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 30, height: 4, borderRadius: 2 },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: Colors.black },
});
