/*
 * Lays out a checkout with fixed amounts: the discount ids, the ways to pay, a voucher, the
 * summary and the pay button. Nothing is computed or sent from here, and the one action that leads
 * on is entering a voucher code. The amount is written twice, as text in the summary and as a
 * number for the pay button, so the two have to change together.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { Section } from '../../../components/checkout/Section';
import { ApplyVoucher } from '../../../components/checkout/VoucherView';
import { PWDSRID } from '../../../components/ids/PWDSRID';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { AmounToPay } from '../../../components/payments/AmounToPay';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { useOwnChoice } from '../../../services/payments/useOwnChoice';

/**
 * Fills the handlers that the voucher screen and the pay button are given, so pressing pay has no
 * effect through this page.
 */
const nothing = () => {};

/** The package's checkout, which charges nothing: the package isn't sold yet. */
export function VeloraCareCheckout() {
  const navigation = useNavigation();
  useOwnChoice();
  // The voucher screen gets no items, and its success calls the empty handler, so a code that is
  // accepted there changes no amount here.
  const enterCode = () => navigation.navigate('VerifyVoucher', { serviceType: 'medicine_delivery', items: [], onSuccess: nothing });
  return (
    <BaseScreen backgroundColor={Colors.lightGrayer}>
      <ProfileHeader title="Checkout" viewProfile={false} style={styles.header} />
      <HorizontalRule height={3} color={Colors.primary} />
      <ScrollView contentContainerStyle={styles.content}>
        <PWDSRID />
        <PaymentOption isEWallet />
        <Section>
          <ApplyVoucher onPress={enterCode} />
        </Section>
        <Section title="Order summary">
          <AmountRow label="Item total" value="₱149.00" />
        </Section>
      </ScrollView>
      <AmounToPay amount={149} onPayment={nothing} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(3), padding: space(4) },
});
