/*
 * Runs the "order again" action in a fixed order: find the delivery place, ask how each medicine
 * is offered there now, add all offers to the cart, then sort the failures. Refusals are final and
 * end up in a message, while any other failure makes the whole run fail so that it can be tried
 * again. Between runs a ref keeps one record for each offer, which is handed to the cart store
 * again on the next try. What the person sees at the end is returned as a function and not done
 * within the run.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { retryAlert } from '../../components/overlays/retryAlert';
import { type Busy, useAction } from '../../components/useAction';
import { showAlert } from '../../platform/alert';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import type { Doubt } from '../../services/addOnce';
import { CartStore } from '../../services/CartStore';
import { client } from '../../services/client';
import { failureKind } from '../../services/failure';
import { type Place, placeOf } from '../../services/places/addressBook';
import { useDefaultLocation } from '../../services/useDefaultLocation';
import { errorText } from '../../utils/errorText';
import { type ValidatedOffer, PharmacyValidateSKUs } from './graphql/ValidateSkus';
import type { OrderSummaryLine } from './order';

/**
 * Puts an order's medicines back into the cart, at what they cost today, and names those that are gone. Whoever tries
 * again adds only what is missing.
 */
export function useOrderAgain(lines: readonly OrderSummaryLine[], pharmacyImage: string | undefined) {
  const navigation = useNavigation();
  const { check } = useDefaultLocation();
  /** What the last try knew of each line, if there was one. */
  const tried = useRef<Doubt[]>(undefined);

  /** Where medicines go; nothing when no place is set. */
  async function findPlace() {
    // An error of the check only counts when there is no usable place. With neither, the result is
    // empty and the caller asks for an address.
    const { address, error } = await check();
    const place = address && placeOf(address);
    if (!place && error) throw error;
    return place;
  }

  /** How offers stand now. */
  async function validate(some: readonly OrderSummaryLine[], { longitude, latitude }: Place): Promise<ValidatedOffer[]> {
    // Lines without a SKU id are left out, so offers can be fewer than lines and their indexes
    // differ: of three lines whose second has no id, the third becomes offer 1. Match an offer to
    // its line by id, as nameOf does.
    const skus = some.flatMap(({ sku, product }) =>
      sku?._id ? { skuId: sku._id, data: { pharmacyImage, productImage: product?.images?.[0] } } : [],
    );
    // Prices and stock must be those of this moment, so the answer is neither read from the cache
    // nor kept in it.
    const { data } = await client.query({ query: PharmacyValidateSKUs, variables: { skus, longitude, latitude }, fetchPolicy: 'no-cache' });
    const answered = data?.pharmacyValidateSKUs ?? [];
    // What the backend doesn't know any more can be missing from its answer: it is gone like one that is refused.
    return skus.map(({ skuId }) => answered.find((offer) => offer.skuId === skuId) ?? { skuId, errorMessage: null, sku: null });
  }

  // Parts that are missing leave no stray space behind, as they are filtered out before the join.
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
      // Made on the first try and kept for the next ones. The records belong to offers by index,
      // which holds because validate answers in the order of `lines`.
      const doubts = (tried.current ??= offers.map(() => ({})));
      // One failure must not hide how the others ended, so all are awaited to the end. Promise.all
      // would reject at the first.
      const added = await Promise.allSettled(offers.map((offer, index) => CartStore.addProductReorder(offer, doubts[index])));
      const failed = added.flatMap((one, index) => (one.status === 'rejected' ? { offer: offers[index], reason: one.reason as unknown } : []));
      // One failure that isn't a refusal is enough to fail the run, before the records are cleared
      // below, so the retry still has them.
      const lost = failed.find(({ reason }) => failureKind(reason) !== 'refused');
      if (lost) throw lost.reason;
      // Each line is now settled, added or refused, so a later press starts afresh.
      tried.current = undefined;
      return () => {
        // With two of three offers refused, the cart opens and the message names the two. With all
        // three refused, only the message appears.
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
