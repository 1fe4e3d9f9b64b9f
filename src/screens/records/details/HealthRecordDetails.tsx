/*
 * Shows one consultation's record as five parts behind a row of chips. The route names the record,
 * useRecord fetches it, and small readers pull each part's entries out of it for the matching
 * view. The certificate's address and password are looked up here and not in its view, so they are
 * under way whichever part is open. Downloads from the parts share one dialog, which gets the id
 * of the section that is wanted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { TabButton } from '../../../components/lists/TabButton';
import { useOnReturn } from '../../../components/useOnReturn';
import { useParams } from '../../../navigation/useParams';
import { sectionOf, wordsOf } from '../../../utils/medicalRecords';
import { AttachmentDetails } from './AttachmentDetails';
import { CertificateDetails } from './CertificateDetails';
import { LabRequestDetails } from './LabRequestDetails';
import { PrescriptionDetails } from './PrescriptionDetails';
import { RecordHeader } from './RecordHeader';
import { RecordState } from './RecordState';
import { attachmentsOf, labRequestsOf, prescriptionsOf, referralsOf } from './sections';
import { SummaryDetails } from './SummaryDetails';
import { useDownloadNotice } from './useDownloadNotice';
import { usePassword } from './usePassword';
import { useDocument, useRecord } from './useRecord';

/** The parts of a record, in their order. */
export enum RecordDetailTab {
  /**
   * The members count from 0 and the route's index uses the same numbers, so an index of 3 opens
   * CERTIFICATE. Moving a member changes what such an index opens.
   */
  SUMMARY,
  LAB_REQUEST,
  PRESCRIPTION,
  CERTIFICATE,
  ATTACHMENTS,
}

/**
 * The order of this list, not that of the enum, sets the order of the chips on screen.
 */
const chips = [
  { value: RecordDetailTab.SUMMARY, title: 'Summary' },
  { value: RecordDetailTab.LAB_REQUEST, title: 'Lab Request' },
  { value: RecordDetailTab.PRESCRIPTION, title: 'Prescription' },
  { value: RecordDetailTab.CERTIFICATE, title: 'Certificate' },
  { value: RecordDetailTab.ATTACHMENTS, title: 'Attachments' },
];

/** What a doctor found and ordered in one consultation. */
export function HealthRecordDetails() {
  const { index, encounterId, userId, title } = useParams('HealthRecordDetails');
  // The route's index counts for the first render alone; after that the chips decide.
  const [chosen, choose] = useState(index ?? RecordDetailTab.SUMMARY);
  const { record, ...request } = useRecord(userId, encounterId);
  // The addresses of attached files run out: whoever comes back from one that failed finds new ones.
  useOnReturn(() => void request.refetch().catch(() => undefined));
  // Undefined until the record has been read, and also when it has no such section. In both cases
  // useDocument gets no id and asks for nothing.
  const certified = sectionOf(record, 'certifications');
  // Asked for before its part is opened, so that it shows at once there.
  const certificate = useDocument(certified?._id);
  // The record is handed over only when there is a certificate. Otherwise the queries for the
  // patient's birthday would run for records that have nothing to unlock.
  const lock = usePassword(certified && record, userId);
  const { download, notice } = useDownloadNotice();
  // Gives back a handler for one kind of section, which looks up the id when pressed. Where the
  // section is missing the id is undefined, and the dialog stays closed.
  const downloadOf = (kind: 'certifications' | 'prescription' | 'diagnostics') => () => download(sectionOf(record, kind)?._id);

  // This is called on each render, even while RecordState shows a loader, because its result is
  // passed on as children. Whatever reads the record here must therefore cope with undefined; the
  // readers in sections answer with an empty list.
  const content = () => {
    switch (chosen) {
      case RecordDetailTab.LAB_REQUEST:
        return <LabRequestDetails labRequests={labRequestsOf(record)} onDownloadPress={downloadOf('diagnostics')} />;
      case RecordDetailTab.PRESCRIPTION:
        return <PrescriptionDetails prescriptions={prescriptionsOf(record)} onDownloadPress={downloadOf('prescription')} />;
      case RecordDetailTab.CERTIFICATE:
        return <CertificateDetails isThere={Boolean(certified)} certificate={certificate} lock={lock} onDownloadPress={downloadOf('certifications')} />;
      case RecordDetailTab.ATTACHMENTS:
        return <AttachmentDetails attachments={attachmentsOf(record)} />;
      // SUMMARY lands here, as does an index that matches no member.
      default:
        return <SummaryDetails diagnosis={wordsOf(record, 'diagnosis')} planRemarks={wordsOf(record, 'plan_remarks')} referrals={referralsOf(record)} />;
    }
  };

  // The header and chips stand outside RecordState, so going back and choosing a part work before
  // the record has arrived. The dialog is outside too.
  return (
    <BaseScreen>
      <RecordHeader title={title} record={record} otherwise="Health record" />
      <View style={styles.chips}>
        <TabButton quiet inset={space(4)} tabs={chips} selected={chosen} onPress={choose} />
      </View>
      <RecordState {...request} record={record}>
        {content()}
      </RecordState>
      {notice}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ chips: { paddingTop: space(3), paddingBottom: space(2) } });
