/*
 * Shows either the applied promo code with a way to remove it, or the button that opens the entry
 * page as a dialog. The applied voucher belongs to the parent; this row reports through onSuccess
 * and onCancel. It also watches the payment method and card in PaymentStore, and cancels a code
 * that the new choice doesn't allow.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSnapshot } from 'valtio';

import { Prohibited } from '../../../components/checkout/VeloraTip';
import { AppliedVoucher, ApplyVoucher, badgeOf, tellRemoved } from '../../../components/checkout/VoucherView';
import { toastFailure } from '../../../components/overlays/toast';
import { PlainScreen } from '../../../components/PlainScreen';
import type { VerifiedVoucher, VoucherQuestion } from '../../../graphql/VoucherQueries';
import { logEvent } from '../../../services/AnalyticsLogger';
import { paysByBank, PaymentStore } from '../../../stores/PaymentStore';
import { PromoEntry } from './PromoEntry';

type Props = {
  applied: VerifiedVoucher | null;
  question: Omit<VoucherQuestion, 'code' | 'bin'>;
  onSuccess: (voucher: VerifiedVoucher) => void;
  onCancel: () => void;
  /** A discount ID is in use: the tip says why no code can be added. */
  isProhibited: boolean;
  disabled: boolean;
};

/** The row of the consultation's checkout that takes a promo code. */
export function VoucherButton({ applied, question, onSuccess, onCancel, isProhibited, disabled }: Props) {
  const navigation = useNavigation();
  const { paymentMethod, cardBin } = useSnapshot(PaymentStore.store);
  const [tip, setTip] = useState(false);

  // Codes of a bank hold for its cards alone, and no wallet takes any.
  const check = useEffectEvent(() => {
    if (!applied || !paymentMethod) return;
    const isByBank = paysByBank(paymentMethod);
    // A code without a bin holds for any card. One verified with bin '123456' stays while cardBin
    // is '123456', and is cancelled once another card is chosen.
    if (isByBank && (!applied.bin || applied.bin === cardBin)) return;
    onCancel();
    // The price has just risen.
    if (isByBank) tellRemoved();
    else toastFailure('Your promo code can’t be used with this payment method.');
  });
  // Runs on mount and whenever method or card changes. `applied` is read at that moment but
  // doesn't trigger it, so applying a code doesn't by itself run the check.
  useEffect(() => check(), [paymentMethod, cardBin]);

  function onVerified(voucher: VerifiedVoucher) {
    logEvent('voucher_selected', { event_definition: 'clicked Apply' });
    onSuccess(voucher);
  }

  function open() {
    if (isProhibited) return setTip(true);
    // The bin goes along only when a card is known; without it the code is verified as one that is
    // tied to no card.
    const bin = cardBin && paysByBank(paymentMethod) ? { bin: cardBin } : undefined;
    // The element is made at the press, so the dialog asks with the question and bin as they were
    // then.
    const page = <PromoEntry question={{ ...question, ...bin }} onSuccess={onVerified} isCloseIcon />;
    navigation.navigate('Modal', { content: <PlainScreen>{page}</PlainScreen> });
  }

  const voucher = applied?.verifyVoucher?.data;
  if (voucher) return <AppliedVoucher code={voucher.voucher_code ?? ''} badge={badgeOf(voucher)} onRemove={onCancel} />;
  return (
    <>
      <ApplyVoucher onPress={open} disabled={disabled} />
      <Prohibited visible={tip} setVisible={setTip} />
    </>
  );
}
