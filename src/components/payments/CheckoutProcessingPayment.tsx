import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { useBackGuard } from '../overlays/useBackGuard';
import { Text } from '../Text';

/** Stands in a checkout's place while its payment begins. The phone's back key waits as well. */
export function CheckoutProcessingPayment() {
  useBackGuard(() => true);
  return (
    <View style={styles.page}>
      <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
        Processing your payment
      </Text>
      <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), padding: space(6), backgroundColor: Colors.white },
});
