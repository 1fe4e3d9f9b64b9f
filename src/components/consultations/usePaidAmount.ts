import { GET_TRANSACTION_SNAPSHOT } from '../../graphql/ConsultationQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';

/** What a consultation has cost, by its bill; nothing until that is known. */
export function usePaidAmount(transactionId: string | null | undefined): number | undefined {
  const { data } = useFreshQuery(GET_TRANSACTION_SNAPSHOT, transactionId ? { variables: { transactionId } } : undefined);
  return data && (Number(data.transactionSnapshot?.paymentDetails?.amount?.value) || 0);
}
