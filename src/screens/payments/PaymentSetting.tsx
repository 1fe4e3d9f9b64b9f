/*
 * Draws one pressable row of a payment list: picture, title with an optional badge, details and
 * whatever the caller puts at the end. It holds no state, and the whole row answers to a press
 * through `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press } from '../../components/buttons/Press';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';

type Props = {
  /**
   * Without a picture its 40 by 40 box stays, so that the titles of all rows begin at the same
   * place.
   */
  image?: number;
  title: string;
  /**
   * An empty text counts as none and takes up no line.
   */
  details?: string;
  /** Marks the card that is charged when nothing else is chosen. */
  isDefault?: boolean;
  /** The end of the row. */
  button?: ReactNode;
  /**
   * Belongs to the row as a whole, so what is passed as `button` needs no handler of its own.
   */
  onPress: () => void;
};

/** A way to pay: a saved card, a wallet, or the way to a new card. */
export function PaymentSetting({ image, title, details, isDefault, button, onPress }: Props) {
  return (
    <Press feedback="dim" onPress={onPress} style={styles.row}>
      <View style={styles.picture}>{image ? <Picture source={image} width={40} height={40} /> : null}</View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text font="Gilroy-Bold" size="xl" style={styles.name}>
            {title}
          </Text>
          {isDefault && (
            <View style={styles.badge}>
              <Text font="Gilroy-Bold" size={10} color={Colors.textBlue}>
                Primary
              </Text>
            </View>
          )}
        </View>
        {details ? (
          <Text size={12} color={Colors.secondaryBlack}>
            {details}
          </Text>
        ) : null}
      </View>
      {button}
    </Press>
  );
}

/**
 * The name may shrink while the badge has a fixed width, so a long title wraps and doesn't push
 * the badge out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4), minHeight: 64, paddingVertical: space(3) },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  name: { flexShrink: 1 },
  badge: { width: 52, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: Colors.disabledPrimary },
});
