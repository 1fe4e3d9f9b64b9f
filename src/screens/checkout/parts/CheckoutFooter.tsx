import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { Press } from '../../../components/buttons/Press';
import { EmailGate } from '../../../components/checkout/EmailGate';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import type { PayButton } from '../checkoutState';
import type { useOrderSummary } from '../useOrderSummary';
import { TimeLeft } from './TimeLeft';

type Props = {
  /** Of a consultation whose time to pay the backend counts down. */
  eventId: string | undefined;
  order: ReturnType<typeof useOrderSummary>;
  payer: { verifiedEmail: boolean | null; emailAddress: string | null };
  button: PayButton;
  onPay: () => void;
  onTimeUp: () => void;
};

/** The amount to pay and the way to pay it. */
export function CheckoutFooter({ eventId, order, payer, button, onPay, onTimeUp }: Props) {
  return (
    <View style={styles.foot}>
      <PageFoot line>
        {eventId && <TimeLeft eventId={eventId} onEnd={onTimeUp} />}
        <View style={styles.amount}>
          <Text font="Gilroy-Bold" size="md">
            Amount to pay<Text size="xs" color={Colors.secondaryBlack}>{' (incl. VAT)'}</Text>
          </Text>
          <Text font="Gilroy-Bold" size="xl" style={order.price !== 'known' && styles.old}>
            {order.totalText === undefined ? '' : `₱${order.totalText}`}
          </Text>
        </View>
        {order.price === 'failed' && (
          <Press onPress={() => void order.askAgain().catch(() => undefined)} role="alert" style={styles.failed}>
            <Text size="xs" color={Colors.danger}>
              We couldn’t read the current price.
            </Text>
            <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
              Try again
            </Text>
          </Press>
        )}
        <EmailGate verified={payer.verifiedEmail} email={payer.emailAddress} />
        <ConsultationButton onPress={onPay} disabled={button.missing !== undefined}>
          {button.label}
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
