import { useEffect, useRef } from 'react';
import { useSnapshot } from 'valtio';

import { badgeOf, tellRemoved } from '../../components/checkout/VoucherView';
import { toastFailure } from '../../components/overlays/toast';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import { logEvent } from '../../services/AnalyticsLogger';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { isMethodChosen, PaymentStore } from '../../stores/PaymentStore';

/** Takes the promo code off, and says so. */
function drop(since?: string): void {
  if (CheckoutStore.store.voucherCode) tellRemoved(since);
  CheckoutStore.clearVoucherData();
}

/**
 * The promo code of the order. It goes when another way to pay takes the place of the chosen one. Where nothing was chosen,
 * or the card is used up, the price is asked for anew with it: the backend decides.
 */
export function useVoucher() {
  const { voucherCode, especialCaseText } = useSnapshot(CheckoutStore.store);
  const { paymentMethod, tokenId, cardBin } = useSnapshot(PaymentStore.store);
  const payment = isMethodChosen({ paymentMethod, tokenId }) ? `${paymentMethod} ${cardBin}` : undefined;
  const before = useRef(payment);
  // A checkout opens without any.
  useEffect(() => CheckoutStore.clearVoucherData(), []);
  useEffect(() => {
    if (before.current && payment && before.current !== payment) drop();
    before.current = payment;
  }, [payment]);

  function apply({ verifyVoucher }: VerifiedVoucher) {
    const voucher = verifyVoucher?.data;
    if (!voucher) return;
    logEvent('voucher_selected', { event_definition: 'clicked Apply' });
    CheckoutStore.setEspecialCaseText(badge(voucher));
    CheckoutStore.setVoucherCode(voucher.voucher_code);
    CheckoutStore.setIsValidVoucher(true);
    CheckoutStore.setProhibitAttachId(true);
  }

  return { code: voucherCode, badge: especialCaseText, apply, drop, remove: CheckoutStore.clearVoucherData };
}

/** A code that the backend refuses, or that takes nothing off after all, is dropped: the price is asked for without it. */
export function useRefusedVoucher(objection: string | undefined): void {
  useEffect(() => {
    if (!objection || !CheckoutStore.store.voucherCode) return;
    CheckoutStore.clearVoucherData();
    toastFailure(objection);
  }, [objection]);
}

type Discount = NonNullable<NonNullable<VerifiedVoucher['verifyVoucher']>['data']>;

/** A code that only pays the way is named by that. */
function badge({ discount_type, discount_value, shipping_discount_type, shipping_discount_value }: Discount): string {
  if (discount_value) return badgeOf({ discount_type, discount_value });
  return shipping_discount_value ? badgeOf({ discount_type: shipping_discount_type, discount_value: shipping_discount_value }) : '';
}
