/*
 * Works out from the price, the payer and the two stores whether the order can be paid, and passes
 * the verdict to PayFoot with a label and a hint. Paying needs a known price, a verified email, a
 * payment method unless the order is free, any required prescription, and no upload under way.
 */
import { useSnapshot } from 'valtio';

import { greys } from '../../../assets/tokens';
import { PayFoot } from '../../../components/checkout/PayFoot';
import { Text } from '../../../components/Text';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { isCardSpent, isMethodChosen, PaymentStore } from '../../../stores/PaymentStore';
import { peso } from '../../../utils/money';

type Props = {
  /** In pesos, by the last answer. */
  amount: number | undefined;
  price: 'asking' | 'failed' | 'known';
  payer: { verifiedEmail: boolean | null; emailAddress: string | null } | undefined;
  onPay: () => void;
  askAgain: () => void;
};

export function FooterSection({ amount, price, payer, onPay, askAgain }: Props) {
  const { isPrescriptionRequired, prescriptionsLoading, discountIdLoading } = useSnapshot(CheckoutStore.store);
  const isUploading = prescriptionsLoading || discountIdLoading;
  const { paymentMethod, tokenId, isForOnce } = useSnapshot(PaymentStore.store);
  const isFree = amount === 0;
  // An amount of 0 needs no method and reads 'Confirm'. An undefined amount isn't free, and canPay
  // refuses it as well.
  const hasMethod = isFree || isMethodChosen({ paymentMethod, tokenId });
  // A spent card has its own words, since the buyer did choose a method. A missing prescription is
  // named before either.
  const askForMethod = isCardSpent({ paymentMethod, tokenId, isForOnce }) ? 'Please enter the card again.' : 'Please select a payment option.';
  // What is asked for may lie below the screen's edge.
  const missing = isPrescriptionRequired ? 'Please add a prescription.' : !hasMethod && askForMethod;
  return (
    <PayFoot
      total={peso(amount)}
      price={price}
      payer={payer}
      label={price === 'asking' || isUploading ? 'Please wait...' : isFree ? 'Confirm' : 'Pay & Confirm'}
      canPay={price === 'known' && amount !== undefined && payer?.verifiedEmail === true && hasMethod && !isPrescriptionRequired && !isUploading}
      onPay={onPay}
      askAgain={askAgain}
    >
      {price === 'known' && missing && (
        <Text size="xs" color={greys['gray.500']}>
          {missing}
        </Text>
      )}
    </PayFoot>
  );
}
