import { useParams } from '../../../navigation/useParams';
import { IdForm } from './IdForm';

/** Adds a saved ID, or changes one. */
export function CardForm() {
  const { document, ownerId } = useParams('SavedIdsForm') ?? {};
  return document ? <IdForm document={document} save="Saved Changes" /> : <IdForm ownerId={ownerId} save="Add ID" saving="Submitting..." />;
}
