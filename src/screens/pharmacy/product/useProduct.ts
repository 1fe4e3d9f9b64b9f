/*
 * Loads one product for a place, asks again on return to the page, and turns a failure into an
 * alert whose button goes back.
 */
import { useEffect, useEffectEvent } from 'react';

import { useGoBack } from '../../../components/buttons/useGoBack';
import { useOnReturn } from '../../../components/useOnReturn';
import { showAlert } from '../../../platform/alert';
import type { Position } from '../../../platform/location/position';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { errorText } from '../../../utils/errorText';
import { PHARMACY_PRODUCT } from '../../../graphql/ProductQueries';

/** A product as it is sold for a delivery place now. What shows stays while it is asked for again. */
export function useProduct(productId: string, place: Position) {
  const goBack = useGoBack();
  // Goes to the network instead of answering from the cache, as stock and prices change.
  const { data, loading, error, refetch } = useFreshQuery(PHARMACY_PRODUCT, { variables: { productId, ...place }, fetchPolicy: 'network-only' });
  useOnReturn(() => void refetch().catch(() => undefined));

  // An effect event reads the latest error and way back without being a dependency, so the alert
  // comes once for each new error.
  const leave = useEffectEvent(() =>
    showAlert({ title: 'Something went wrong', message: errorText(error), buttons: [{ text: 'Go back', onPress: goBack }] }),
  );
  useEffect(() => {
    if (error) leave();
  }, [error]);

  return { product: data?.pharmacyProduct, loading, error, refetch };
}
