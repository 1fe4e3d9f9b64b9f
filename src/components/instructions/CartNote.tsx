/*
 * Shows a note in a tinted box, with a cross only if the caller passes setIsVisible. It doesn't
 * hide itself: the cross reports false, and the owner must stop rendering it.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Text } from '../Text';

const INK = '#44414A';

type Props = {
  message: string;
  /** Shows a cross, which calls it with false. */
  setIsVisible?: (isVisible: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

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
        <Press aria-label="Close the note" onPress={() => setIsVisible(false)} hitSlop={12} feedback="dim" style={styles.cross}>
          <Icon name="close" size={16} color={INK} />
        </Press>
      )}
    </View>
  );
}

/**
 * The cross lies outside the flow, so the text's margin keeps them apart: the icon reaches 12 + 16
 * = 28 from the box's right edge, while the text ends at 10 + 24 = 34.
 */
const styles = StyleSheet.create({
  box: { padding: 10, borderRadius: 8, backgroundColor: Colors.bgWarning },
  text: { lineHeight: 16, marginRight: 24 },
  cross: { position: 'absolute', top: 10, right: 12 },
});
