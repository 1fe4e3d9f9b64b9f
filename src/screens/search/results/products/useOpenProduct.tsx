/*
 * Handles a press on a product: it checks the delivery first, then reads the product anew, then
 * navigates. A delivery notice goes into state and appears through `popup`, which the caller has
 * to render; other failures become alerts.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { DeliveryPopup } from '../../../../components/overlays/DeliveryPopup';
import { retryAlert } from '../../../../components/overlays/retryAlert';
import { useAction } from '../../../../components/useAction';
import { PHARMACY_PRODUCT } from '../../../../graphql/ProductQueries';
import { showAlert } from '../../../../platform/alert';
import { client } from '../../../../services/client';
import { LocationStore } from '../../../../stores/LocationStore';
import { closeThen } from '../../../../utils/flow';
import type { FoundProduct } from '../../graphql/SearchQueries';
import type { Delivery } from '../SearchOptions';

async function readProduct(productId: string) {
  // Read at the moment of the call, after the delivery check, and not when the hook was rendered.
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  const variables = { productId, longitude: longitude!, latitude: latitude! };
  const { data } = await client.query({ query: PHARMACY_PRODUCT, variables, fetchPolicy: 'network-only' });
  return data?.pharmacyProduct;
}

/** Opens a product if it can reach the person; `popup` tells when nothing can. */
export function useOpenProduct(delivery: Delivery) {
  const navigation = useNavigation();
  // Is both the text and the switch: the popup is visible whenever this isn't undefined.
  const [notice, setNotice] = useState<string>();

  // Each branch returns its outcome as a function and doesn't carry it out itself, so checking and
  // reading are over before anything is shown.
  const { run } = useAction(async (hit: FoundProduct) => {
    try {
      const { visible, headerText, error } = await delivery.check();
      if (error) throw error;
      if (visible) return () => setNotice(headerText);
      const product = await readProduct(hit._id);
      if (!product) return () => showAlert({ title: 'Product not available' });
      return () => navigation.navigate('ProductDetails', { ...product, medicineType: product.medicineType ?? '' });
    } catch (failure) {
      // A retry goes through `open` and so repeats the delivery check too, not just the reading.
      return () => retryAlert(failure, () => open(hit), 'Cancel');
    }
  });

  function open(hit: FoundProduct): Promise<void> {
    return run(hit);
  }

  async function toSettings() {
    // The popup is told to close before the address page is asked for; the other way round it
    // would still be up while the page changes.
    setNotice(undefined);
    await closeThen(350, () => navigation.navigate('Address', { enabledBack: true }));
  }

  const popup = (
    <DeliveryPopup visible={notice !== undefined} headerText={notice ?? ''} onConfirm={toSettings} onClose={() => setNotice(undefined)} />
  );
  return { open, popup };
}
