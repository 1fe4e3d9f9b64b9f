/*
 * Passes the order, the payer and the button's state on to PayFoot, and puts the countdown inside
 * it when there is an eventId. It decides nothing about paying itself: a button with something
 * missing can't pay.
 */
import { PayFoot } from '../../../components/checkout/PayFoot';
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

export function CheckoutFooter({ eventId, order, payer, button, onPay, onTimeUp }: Props) {
  // A total of "500.00" reads "₱500.00", and an unknown one stays blank. A failed askAgain is
  // swallowed here, as order.price already tells of it.
  return (
    <PayFoot
      total={order.totalText === undefined ? '' : `₱${order.totalText}`}
      price={order.price}
      payer={payer}
      label={button.label}
      canPay={button.missing === undefined}
      onPay={onPay}
      askAgain={() => void order.askAgain().catch(() => undefined)}
    >
      {eventId && <TimeLeft eventId={eventId} onEnd={onTimeUp} />}
    </PayFoot>
  );
}
