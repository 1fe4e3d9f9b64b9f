import { useSnapshot } from 'valtio';

import { isMethodChosen, PaymentStore } from '../../stores/PaymentStore';
import { peso } from '../../utils/money';
import { PayFoot } from '../checkout/PayFoot';
import { usePayer } from '../checkout/usePayer';
import type { Busy } from '../useAction';

type Props = {
  /** In pesos, by the last answer. */
  amount: number | undefined;
  /** Whether the amount is the answer to the latest question. */
  price?: 'asking' | 'failed' | 'known';
  onPayment: () => void;
  busy?: Busy;
  /** A card pays what comes later, even where nothing is due yet. */
  needsCard?: boolean;
  askAgain?: () => void;
};

/** What a plan costs now, and the way to pay it: for a verified address, or when nothing is due. */
export function AmounToPay({ amount, price = 'known', onPayment, busy, needsCard = false, askAgain = () => {} }: Props) {
  const { payer } = usePayer();
  const { paymentMethod, tokenId } = useSnapshot(PaymentStore.store);
  const isChosen = isMethodChosen({ paymentMethod, tokenId });
  const isFree = !needsCard && amount !== undefined && amount <= 0;
  return (
    <PayFoot
      total={peso(amount)}
      price={price}
      payer={payer}
      label="Pay & confirm"
      canPay={price === 'known' && amount !== undefined && (isFree || (isChosen && payer?.verifiedEmail === true))}
      busy={busy}
      onPay={onPayment}
      askAgain={askAgain}
    />
  );
}
