import { useEffect, useRef } from 'react';
import { useSnapshot } from 'valtio';

import { badgeOf } from '../../components/checkout/VoucherView';
import { showToast } from '../../components/overlays/toast';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import { logEvent } from '../../services/AnalyticsLogger';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { PaymentStore } from '../../stores/PaymentStore';

/** Takes the promo code off, and says so. */
function drop(since: string): void {
  if (CheckoutStore.store.voucherCode) showToast(`Your promo code was removed, since ${since}. You can apply it again.`, { ms: 5000 });
  CheckoutStore.clearVoucherData();
}

/** The promo code of the order. It holds for the way of paying with which it was checked. */
export function useVoucher() {
  const { voucherCode, especialCaseText } = useSnapshot(CheckoutStore.store);
  const { paymentMethod, cardBin } = useSnapshot(PaymentStore.store);
  const payment = `${paymentMethod} ${cardBin}`;
  const checkedWith = useRef<string>(undefined);
  useEffect(() => {
    if (checkedWith.current === payment) return;
    if (checkedWith.current === undefined) CheckoutStore.clearVoucherData();
    else drop('you pay in another way now');
    checkedWith.current = payment;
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

type Discount = NonNullable<NonNullable<VerifiedVoucher['verifyVoucher']>['data']>;

/** A code that only pays the way is named by that. */
function badge({ discount_type, discount_value, shipping_discount_type, shipping_discount_value }: Discount): string {
  if (discount_value) return badgeOf({ discount_type, discount_value });
  return shipping_discount_value ? badgeOf({ discount_type: shipping_discount_type, discount_value: shipping_discount_value }) : '';
}
