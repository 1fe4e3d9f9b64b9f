import { BaseScreen } from '../../../components/BaseScreen';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { handleDownload } from '../../../utils/fileUtils';
import { sectionOf, wordsOf } from '../../../utils/medicalRecords';
import { PrescriptionDetails } from './PrescriptionDetails';
import { RecordHeader } from './RecordHeader';
import { RecordState } from './RecordState';
import { prescriptionsOf } from './sections';
import { useDocument, useRecord } from './useRecord';

/** The prescription of one record, large enough to hold out at a counter. */
export function PrescriptionScreen() {
  const { userId, encounterId, title, isFromCheckout } = useParams('Prescription');
  const { record, ...request } = useRecord(userId, encounterId);
  const { address } = useDocument(isFromCheckout ? undefined : sectionOf(record, 'prescription')?._id);
  const { run: onDownload } = useAction(async () => {
    const found = await address();
    return () => handleDownload(found);
  });

  return (
    <BaseScreen>
      <RecordHeader title={title || wordsOf(record, 'chief_complaint') || 'Prescription'} />
      <RecordState {...request} record={record}>
        <PrescriptionDetails prescriptions={prescriptionsOf(record)} onDownloadPress={onDownload} isFromCheckout={isFromCheckout} />
      </RecordState>
    </BaseScreen>
  );
}
