/*
 * Fills the price dialog of the cart with a heading, a sentence and one button. It only informs:
 * nothing is deleted or decided here.
 */
import { StyleSheet, View } from 'react-native';

import { greys, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { Text } from '../../../components/Text';

/** Tells that prices have changed since the lines were put into the cart. */
export function ConfirmDelete({ ok }: { ok: () => void }) {
  // ok is the single action. Cart passes seePrices, which it also gives to the modal around it.
  return (
    <View style={styles.content}>
      <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
        Prices have been updated.
      </Text>
      <Text color={greys['gray.500']} align="center">
        Some prices of your products have been updated.
      </Text>
      <NextButton title="Okay, got it" onPress={ok} />
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: space(4), padding: space(4) } });
