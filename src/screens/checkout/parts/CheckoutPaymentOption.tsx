/*
 * Shows the chosen way to pay with a link to change it, or a short note when nothing is due. Link
 * and container both lead to the same onEdit.
 */
import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { PaymentOptionsContainer } from '../../../components/payments/PaymentOptionsContainer';
import { Text } from '../../../components/Text';
import { Section } from '../../../components/checkout/Section';
import { lineSlop } from '../../../utils/hitSlop';

const GREY = '#788896';

/** How the consultation is paid. */
export function CheckoutPaymentOption({ isNothingDue, onEdit }: { isNothingDue: boolean; onEdit: () => void }) {
  // With nothing due the link keeps its place but is grey and disabled, and the container isn't
  // rendered, so neither can call onEdit.
  const link = (
    <Press onPress={onEdit} disabled={isNothingDue} feedback="dim" hitSlop={lineSlop}>
      <Text font="Gilroy-Bold" color={isNothingDue ? GREY : Colors.primary}>
        Change payment
      </Text>
    </Press>
  );
  return (
    <Section title="Payment method" right={link}>
      {isNothingDue ? <Text color={GREY}>No payment needed</Text> : <PaymentOptionsContainer onSelectPress={onEdit} />}
    </Section>
  );
}
