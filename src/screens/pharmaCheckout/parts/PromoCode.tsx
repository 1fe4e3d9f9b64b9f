/*
 * Shows the applied promo code, or a button that leads to the VerifyVoucher screen. That screen
 * gets the order's lines and voucher.apply as its callback; the code itself lives in the
 * useVoucher result handed in, not here.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSnapshot } from 'valtio';

import { Section } from '../../../components/checkout/Section';
import { Prohibited } from '../../../components/checkout/VeloraTip';
import { AppliedVoucher, ApplyVoucher } from '../../../components/checkout/VoucherView';
import type { PricedGroup } from '../../../graphql/pharmacyCheckoutQueries';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import type { useVoucher } from '../useVoucher';

/** The order's promo code. */
export function PromoCode({ voucher, groups }: { voucher: ReturnType<typeof useVoucher>; groups: readonly PricedGroup[] }) {
  const navigation = useNavigation();
  const { prohibitVoucher } = useSnapshot(CheckoutStore.store);
  const [tip, setTip] = useState(false);

  function open() {
    // An attached discount ID sets prohibitVoucher, as the two don't go together. The press then
    // explains this in a tip instead of opening the screen.
    if (prohibitVoucher) return setTip(true);
    // All pharmacies' lines in one flat list: groups with 2 and 3 lines give 5 items.
    const lines = groups.flatMap((group) => group.items ?? []);
    const items = lines.map(({ sku, quantity, product }) => ({
      price: Number(sku?.skuPrice),
      quantity: quantity ?? 1,
      sku: product?.productCode ?? undefined,
    }));
    return navigation.navigate('VerifyVoucher', { serviceType: 'medicine_delivery', items, onSuccess: voucher.apply });
  }

  return (
    <Section>
      {voucher.code ? <AppliedVoucher code={voucher.code} badge={voucher.badge} onRemove={voucher.remove} /> : <ApplyVoucher onPress={open} />}
      <Prohibited visible={tip} setVisible={setTip} />
    </Section>
  );
}
