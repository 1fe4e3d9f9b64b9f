import { useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';

import { useGoBack } from '../../../components/buttons/useGoBack';
import { useOnReturn } from '../../../components/useOnReturn';
import { showAlert } from '../../../platform/alert';
import type { LongLat } from '../../../stores/LocationStore';
import { errorText } from '../../../utils/errorText';
import { PHARMACY_PRODUCT } from '../graphql/ProductQueries';

/** A product as it is sold for a delivery place now. What shows stays while it is asked for again. */
export function useProduct(productId: string, place: LongLat) {
  const goBack = useGoBack();
  const { data, previousData, loading, error, refetch } = useQuery(PHARMACY_PRODUCT, { variables: { productId, ...place }, fetchPolicy: 'no-cache' });
  const product = data?.pharmacyProduct ?? (loading ? previousData?.pharmacyProduct : undefined);
  useOnReturn(() => void refetch().catch(() => undefined));

  const leave = useEffectEvent(() => {
    if (product) return;
    showAlert({ title: 'Something went wrong', message: errorText(error), buttons: [{ text: 'Go back', onPress: goBack }] });
  });
  useEffect(() => {
    if (error) leave();
  }, [error]);

  return { product, loading, refetch };
}
