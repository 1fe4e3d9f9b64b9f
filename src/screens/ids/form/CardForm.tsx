/*
 * Picks between changing the card found in the route's params and adding a new one; absent params
 * mean a new card.
 */
import { useParams } from '../../../navigation/useParams';
import { IdForm } from './IdForm';

/** Adds a saved ID, or changes one. */
export function CardForm() {
  const { document, ownerId, checkoutTakes } = useParams('SavedIdsForm') ?? {};
  return document ? <IdForm document={document} save="Saved Changes" /> : <IdForm ownerId={ownerId} checkoutTakes={checkoutTakes} save="Add ID" saving="Submitting..." />;
}
