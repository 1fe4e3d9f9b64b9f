/*
 * Lays out the checkout of a plan's add-ons: the plan with its price, the ID section, the payment
 * options and a promo code row. The plan comes entirely from the route's parameters and isn't
 * fetched here. The sections scroll under a fixed header, and the screen has no button that pays.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { voucher } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Section } from '../../../components/checkout/Section';
import { PWDSRID } from '../../../components/ids/PWDSRID';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { useOwnChoice } from '../../../services/payments/useOwnChoice';
import { numberFormat } from '../../../utils/CommonUtils';
import { asWritten } from '../../../utils/money';

/** A plan's add-ons before they are paid. Nothing can be paid here yet. */
export function AdditionalAddOnCheckout() {
  // Each step is optional, so opening the page without parameters, or with a subscription that
  // lacks a plan, gives undefined instead of an error. The name's column is then blank.
  const plan = useParams('CheckoutPaymentAdditionalAddOn')?.subscription?.subscriptionPlan;
  useOwnChoice();
  // The first section is one row of three texts: the plan's name, a fixed quantity of 1, and the
  // recurring price with the peso sign. The price is grouped by numberFormat before asWritten
  // joins the sign to it. Each text also serves as its own key.
  return (
    <BaseScreen backgroundColor={Colors.lightGrayer}>
      <ProfileHeader title="Checkout" viewProfile={false} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <Section title="Subscription">
          <View style={styles.row}>
            {[plan?.name, '1', asWritten('₱', numberFormat(plan?.recurringTariffs?.value))].map((text) => (
              <Text key={text} font="Gilroy-Bold" align="center" style={styles.column}>
                {text}
              </Text>
            ))}
          </View>
        </Section>
        <PWDSRID />
        <PaymentOption />
        <Section>
          <View style={styles.row}>
            <Picture source={voucher} width={24} height={24} />
            <Text font="Gilroy-Bold" color={Colors.primary}>
              Apply promo code
            </Text>
          </View>
        </Section>
      </ScrollView>
    </BaseScreen>
  );
}

/**
 * flex: 1 gives the three columns equal widths whatever their texts, so the quantity stays in the
 * middle. The same row style holds the promo code line, whose picture and text don't use the
 * column style and keep their own widths.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5), borderBottomWidth: 3.5, borderBottomColor: Colors.primary },
  content: { gap: space(3), padding: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  column: { flex: 1 },
});
