/*
 * Draws a message behind a bold "NOTE:" in a tinted box, with a cross if the caller wants one. It
 * keeps no state: the cross only calls setIsVisible(false), and the caller has to stop rendering
 * the note.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Text } from '../Text';

type Props = {
  message: string;
  /** Shows a cross that calls it with false. */
  setIsVisible?: (visible: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

const INK = '#44414A';

/** What a buyer should know about the lines below. */
export function CartNote({ message, setIsVisible, style }: Props) {
  return (
    <View style={[styles.box, style]}>
      <Text size={12} color={INK} style={styles.text}>
        <Text font="Gilroy-Bold" size={12} color={INK}>
          NOTE:
        </Text>{' '}
        {message}
      </Text>
      {setIsVisible && (
        <Press aria-label="Close" feedback="dim" hitSlop={16} onPress={() => setIsVisible(false)} style={styles.close}>
          <Icon name="close" size={16} color={INK} />
        </Press>
      )}
    </View>
  );
}

/**
 * The cross covers 12 to 28 points from the right edge. The text ends at 10 + 24 = 34, so the two
 * don't overlap.
 */
const styles = StyleSheet.create({
  box: { padding: 10, borderRadius: 8, backgroundColor: '#FEFAEE' },
  text: { marginRight: 24, lineHeight: 16 },
  close: { position: 'absolute', top: 10, right: 12 },
});
