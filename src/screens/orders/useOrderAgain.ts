import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { retryAlert } from '../../components/overlays/retryAlert';
import { type Busy, useAction } from '../../components/useAction';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { client } from '../../services/client';
import { NotSent } from '../../services/failure';
import { useDefaultLocation } from '../../services/useDefaultLocation';
import { CartStore } from '../../stores/CartStore';
import { LocationStore } from '../../stores/LocationStore';
import { lineInCart } from '../../utils/lineInCart';
import { type ValidatedOffer, PharmacyValidateSKUs } from './graphql/ValidateSkus';
import type { OrderSummaryLine } from './order';

const inCart = ({ sku }: ValidatedOffer) => lineInCart({ isInCart: sku?.product?.isInCart })?.quantity ?? 0;

/**
 * Puts an order's medicines back into the cart, at what they cost today. Whoever tries again adds only what is missing:
 * an addition whose answer got lost shows in the cart's quantity.
 */
export function useOrderAgain(lines: readonly OrderSummaryLine[], pharmacyImage: string | undefined) {
  const navigation = useNavigation();
  const { check } = useDefaultLocation();
  /** How many the cart held before the first try, by offer; those that are added are gone from it. */
  const missing = useRef<Map<string, number>>(undefined);

  async function validate(): Promise<ValidatedOffer[]> {
    await check();
    const { longitude, latitude } = LocationStore.store.DefaultLocation;
    if (longitude === null || latitude === null) throw new NotSent('Please choose a delivery address first.');
    const skus = lines.flatMap(({ sku, product }) =>
      sku?._id ? { skuId: sku._id, data: { pharmacyImage, productImage: product?.images?.[0] } } : [],
    );
    const { data } = await client.query({ query: PharmacyValidateSKUs, variables: { skus, longitude, latitude }, fetchPolicy: 'no-cache' });
    return data?.pharmacyValidateSKUs ?? [];
  }

  async function add(offer: ValidatedOffer) {
    const id = offer.skuId ?? '';
    const before = missing.current?.get(id);
    if (before === undefined) return;
    if (inCart(offer) <= before) await CartStore.addProductReorder(offer);
    missing.current?.delete(id);
  }

  const again: { run: () => Promise<void>; busy: Busy } = useAction(
    async () => {
      logEventWithDefaultKey('Order_details_order_again', 'clicked on Order again button');
      const offers = await validate();
      missing.current ??= new Map(offers.map((offer) => [offer.skuId ?? '', inCart(offer)]));
      const added = await Promise.allSettled(offers.map(add));
      const failed = added.find((one) => one.status === 'rejected');
      if (failed) throw failed.reason;
      missing.current = undefined;
      return () => navigation.navigate('Cart');
    },
    { spinner: false, onFailure: (failure) => retryAlert(failure, () => again.run(), 'Cancel') },
  );
  return again;
}
