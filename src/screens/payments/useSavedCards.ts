import { useOnReturn } from '../../components/useOnReturn';
import { GET_TOKENIZED_PAYMENT_CARDS } from '../../graphql/PaymentQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';

/** The account's cards, asked for again whenever the screen comes back to the front. */
export function useSavedCards() {
  const { data, loading, error, refetch } = useFreshQuery(GET_TOKENIZED_PAYMENT_CARDS, { fetchPolicy: 'network-only' });
  useOnReturn(() => void refetch().catch(() => undefined));
  return { cards: data?.tokenizedPaymentCards ?? [], loading, error, refetch };
}
