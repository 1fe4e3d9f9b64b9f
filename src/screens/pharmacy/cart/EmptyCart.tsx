/*
 * Fills the page when the cart has no lines and leads to the shop. CartList shows it in place of
 * the whole list, header included.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { emptyCart } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { Heading } from '../../../components/layout/Heading';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useShopping } from './useShopping';

export function EmptyCart() {
  // The same hook stands behind the button of AddMoreOptions, so both go to the shop in the same
  // way.
  const { run, busy } = useShopping();
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <Picture source={emptyCart} width={90} height={87} />
      <Heading title="Your Cart is Empty." size="lg" />
      <Text color={greys['gray.500']} align="center">
        {'Looks like you haven’t added anything to\nyour cart yet.'}
      </Text>
      <View style={styles.button}>
        <NextButton title="Shop Now" onPress={run} busy={busy} />
      </View>
    </ScrollView>
  );
}

/**
 * flexGrow lets the content fill the screen and sit in its middle; when large text makes it taller
 * than that, the page scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(4), padding: space(8) },
  button: { alignSelf: 'stretch', marginTop: space(2) },
});
