import { useParams } from '../../../navigation/useParams';
import { IdForm } from './IdForm';

/** Adds a saved ID, or changes one. */
export function CardForm() {
  const document = useParams('SavedIdsForm')?.document;
  return document ? <IdForm document={document} save="Saved Changes" /> : <IdForm save="Add ID" saving="Submitting..." />;
}
