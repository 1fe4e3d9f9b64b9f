import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { retryAlert } from '../../components/overlays/retryAlert';
import { type Busy, useAction } from '../../components/useAction';
import { showAlert } from '../../platform/alert';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { client } from '../../services/client';
import { failureKind } from '../../services/failure';
import { type Place, placeOf } from '../../services/places/addressBook';
import { useDefaultLocation } from '../../services/useDefaultLocation';
import { inTurn } from '../../stores/cartNews';
import { CartStore } from '../../stores/CartStore';
import { errorText } from '../../utils/errorText';
import { lineInCart } from '../../utils/lineInCart';
import { type ValidatedOffer, PharmacyValidateSKUs } from './graphql/ValidateSkus';
import type { OrderSummaryLine } from './order';

const inCart = ({ sku }: ValidatedOffer) => lineInCart({ isInCart: sku?.product?.isInCart })?.quantity ?? 0;

/**
 * Puts an order's medicines back into the cart, at what they cost today, and names those that are gone. Whoever tries
 * again adds only what is missing: an addition whose answer got lost shows in the cart's quantity.
 */
export function useOrderAgain(lines: readonly OrderSummaryLine[], pharmacyImage: string | undefined) {
  const navigation = useNavigation();
  const { check } = useDefaultLocation();
  /** How many the cart held before the last try, by offer, if there was one; those that are added are gone from it. */
  const missing = useRef<Map<string, number | undefined>>(undefined);

  /** Where medicines go; nothing when no place is set. */
  async function findPlace() {
    const { address, error } = await check();
    const place = address && placeOf(address);
    if (!place && error) throw error;
    return place;
  }

  /** How offers stand now. */
  async function validate(some: readonly OrderSummaryLine[], { longitude, latitude }: Place): Promise<ValidatedOffer[]> {
    const skus = some.flatMap(({ sku, product }) =>
      sku?._id ? { skuId: sku._id, data: { pharmacyImage, productImage: product?.images?.[0] } } : [],
    );
    const { data } = await client.query({ query: PharmacyValidateSKUs, variables: { skus, longitude, latitude }, fetchPolicy: 'no-cache' });
    const answered = data?.pharmacyValidateSKUs ?? [];
    // What the backend doesn't know any more can be missing from its answer: it is gone like one that is refused.
    return skus.map(({ skuId }) => answered.find((offer) => offer.skuId === skuId) ?? { skuId, errorMessage: null, sku: null });
  }

  async function add(offer: ValidatedOffer, place: Place) {
    const id = offer.skuId ?? '';
    const tried = missing.current;
    if (!tried?.has(id)) return;
    await inTurn([offer.sku?.product?._id ?? id], async () => {
      // What still travelled for the product has arrived by now: only now can the cart's quantity tell.
      const [now] = offer.sku ? await validate(lines.filter(({ sku }) => sku?._id === id), place) : [offer];
      if (inCart(now) <= (tried.get(id) ?? Infinity)) {
        tried.set(id, inCart(now));
        await CartStore.addProductReorder(now);
      }
      tried.delete(id);
    });
  }

  function nameOf({ skuId }: ValidatedOffer): string {
    const { productName, packStrength } = lines.find(({ sku }) => sku?._id === skuId)?.product ?? {};
    return [productName, packStrength].filter(Boolean).join(' ');
  }

  const again: { run: () => Promise<void>; busy: Busy } = useAction(
    async () => {
      logEventWithDefaultKey('Order_details_order_again', 'clicked on Order again button');
      const place = await findPlace();
      if (!place) return () => askForAddress(() => navigation.navigate('Address', { enabledBack: true }));
      const offers = await validate(lines, place);
      missing.current ??= new Map(offers.map(({ skuId }) => [skuId ?? '', undefined]));
      const added = await Promise.allSettled(offers.map((offer) => add(offer, place)));
      const failed = added.flatMap((one, index) => (one.status === 'rejected' ? { offer: offers[index], reason: one.reason as unknown } : []));
      const lost = failed.find(({ reason }) => failureKind(reason) !== 'refused');
      if (lost) throw lost.reason;
      missing.current = undefined;
      return () => {
        if (failed.length < offers.length) navigation.navigate('Cart');
        if (failed.length > 0) {
          showAlert({
            title: 'Not everything can be ordered again',
            message: failed.map(({ offer, reason }) => `${nameOf(offer)}: ${errorText(reason)}`).join('\n'),
          });
        }
      };
    },
    { spinner: false, onFailure: (failure) => retryAlert(failure, () => again.run(), 'Cancel') },
  );
  return again;
}

const askForAddress = (choose: () => void) =>
  showAlert({ title: 'Please choose a delivery address first.', buttons: [{ text: 'Cancel', style: 'cancel' }, { text: 'Go to delivery settings', onPress: choose }] });
