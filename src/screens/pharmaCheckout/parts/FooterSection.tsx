import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { Press } from '../../../components/buttons/Press';
import { EmailGate } from '../../../components/checkout/EmailGate';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { PaymentStore } from '../../../stores/PaymentStore';
import { peso } from '../../../utils/money';

type Props = {
  /** In pesos, by the last answer. */
  amount: number | undefined;
  price: 'asking' | 'failed' | 'known';
  payer: { verifiedEmail: boolean | null; emailAddress: string | null } | undefined;
  onPay: () => void;
  askAgain: () => void;
};

/** The amount and the way to pay it. Only the answer to the latest price question can be paid. */
export function FooterSection({ amount, price, payer, onPay, askAgain }: Props) {
  const { isPrescriptionRequired } = useSnapshot(CheckoutStore.store);
  const { paymentMethod, tokenId } = useSnapshot(PaymentStore.store);
  const isFree = amount === 0;
  const hasMethod = isFree || (paymentMethod !== null && (paymentMethod !== 'CARD' || tokenId !== null));
  const canPay = price === 'known' && amount !== undefined && payer?.verifiedEmail === true && hasMethod && !isPrescriptionRequired;
  return (
    <View style={styles.foot}>
      <PageFoot line>
        <View style={styles.amount}>
          <Text font="Gilroy-Bold" size="md">
            Amount to pay<Text size="xs" color={Colors.secondaryBlack}>{' (incl. VAT)'}</Text>
          </Text>
          <Text font="Gilroy-Bold" size="xl" style={price !== 'known' && styles.old}>
            {peso(amount)}
          </Text>
        </View>
        {price === 'failed' && (
          <Press onPress={askAgain} role="alert" style={styles.failed}>
            <Text size="xs" color={Colors.danger}>
              We couldn’t read the current price.
            </Text>
            <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
              Try again
            </Text>
          </Press>
        )}
        <EmailGate verified={payer?.verifiedEmail} email={payer?.emailAddress} />
        <ConsultationButton onPress={onPay} disabled={!canPay}>
          {price === 'asking' ? 'Please wait...' : isFree ? 'Confirm' : 'Pay & Confirm'}
        </ConsultationButton>
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { backgroundColor: Colors.white },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
  old: { opacity: 0.4 },
  failed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(2), minHeight: 44 },
});
