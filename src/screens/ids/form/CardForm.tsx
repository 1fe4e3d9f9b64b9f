import { useParams } from '../../../navigation/useParams';
import { IdForm } from './IdForm';

/** Adds a saved ID, or changes one. */
export function CardForm() {
  const { document, ownerId, forCheckout } = useParams('SavedIdsForm') ?? {};
  return document ? <IdForm document={document} save="Saved Changes" /> : <IdForm ownerId={ownerId} forCheckout={forCheckout} save="Add ID" saving="Submitting..." />;
}
