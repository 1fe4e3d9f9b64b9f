import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { GET_TOKENIZED_PAYMENT_CARDS } from '../../graphql/PaymentQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';

/** The account's cards, asked for again whenever the screen comes back to the front. */
export function useSavedCards() {
  const { data, loading, error, refetch } = useFreshQuery(GET_TOKENIZED_PAYMENT_CARDS, { fetchPolicy: 'network-only' });
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (opened.current) refetch().catch(() => undefined);
      opened.current = true;
    }, [refetch]),
  );
  return { cards: data?.tokenizedPaymentCards ?? [], loading, error, refetch };
}
