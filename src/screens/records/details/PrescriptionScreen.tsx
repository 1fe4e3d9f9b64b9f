/*
 * Shows a record's prescription on a screen of its own. It fetches the record by the route's ids,
 * reads the medicines from it and leaves loading and failure to RecordState. The download goes
 * straight ahead, without the password dialog that the full record page puts first.
 */
import { BaseScreen } from '../../../components/BaseScreen';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { handleDownload } from '../../../utils/fileUtils';
import { sectionOf } from '../../../utils/medicalRecords';
import { PrescriptionDetails } from './PrescriptionDetails';
import { RecordHeader } from './RecordHeader';
import { RecordState } from './RecordState';
import { prescriptionsOf } from './sections';
import { documentAddress, useRecord } from './useRecord';

/** The prescription of one record, large enough to hold out at a counter. */
export function PrescriptionScreen() {
  const { userId, encounterId, title, isFromCheckout } = useParams('Prescription');
  const { record, ...request } = useRecord(userId, encounterId);
  const { run: onDownload } = useAction(async () => {
    // The address is asked for on the press, as signed ones run out. A missing section gives no
    // id, and documentAddress then throws its "not ready yet" refusal.
    const address = await documentAddress(sectionOf(record, 'prescription')?._id);
    // The download is handed back as a function and not started here, so it can begin only once
    // the address is known.
    return () => handleDownload(address);
  });

  return (
    <BaseScreen>
      <RecordHeader title={title} record={record} otherwise="Prescription" />
      <RecordState {...request} record={record}>
        <PrescriptionDetails prescriptions={prescriptionsOf(record)} onDownloadPress={onDownload} isFromCheckout={isFromCheckout} />
      </RecordState>
    </BaseScreen>
  );
}
