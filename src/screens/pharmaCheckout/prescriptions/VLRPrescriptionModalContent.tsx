/*
 * Lists one person's e-prescriptions page by page, lets several be ticked, and attaches the ticked
 * ones to the order. usePagedList gathers the records through load, ePrescription turns them into
 * checkout rows, and the ticked rows wait in local state until Select is pressed. Only then does
 * the store change, by way of attach, and the checkout opens again. After a failure the page and
 * its ticks stay as they are.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { EncountersItemLogo, noPrescriptions, toggleAdd, toggleCheck } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { PageFoot } from '../../../components/layout/PageFoot';
import { AppItem } from '../../../components/lists/AppItem';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { ListState } from '../../../components/lists/ListState';
import { usePagedList } from '../../../components/lists/usePagedList';
import { Picture } from '../../../components/Picture';
import { useAction } from '../../../components/useAction';
import { GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE } from '../../../graphql/medicalRecordQueries';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { ePrescription } from '../../../services/orderDocuments';
import { CheckoutStore, type CheckoutPrescription } from '../../../stores/CheckoutStore';
import { isPrescribed } from '../../../utils/medicalRecords';
import { attach } from './attach';
import { PrescriptionLoading } from './PrescriptionLoading';

/**
 * Also the number of rows PrescriptionLoading draws by default, so the placeholder is as long as a
 * full page.
 */
const LIMIT = 10;

async function load(userId: string, page: number) {
  // network-only skips the cache when reading, so every page is asked of the server anew.
  const { data } = await client.query({
    query: GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE,
    variables: { userId, recordType: 'prescription', page, limit: LIMIT },
    fetchPolicy: 'network-only',
  });
  // The defaults cover an answer without data: docs is then null and hasNextPage undefined.
  const { data: docs = null, hasNextPage } = data?.getUserMedicalRecordDetailsByType ?? {};
  return { docs, hasNextPage };
}

/** A person's e-prescriptions, several of which can go with the order. */
export function VLRPrescriptionModalContent({ userId }: { userId: string }) {
  const navigation = useNavigation();
  const [selected, setSelected] = useState<readonly CheckoutPrescription[]>([]);
  const { data: records, ...list } = usePagedList({ of: userId, load: (page) => load(userId, page), keyOf: ({ _id }) => _id, isListed: isPrescribed });
  // Records for which ePrescription yields nothing drop out through the empty array. While records
  // is undefined the result is too, which keeps a list not yet there apart from an empty one.
  // Ticking a row doesn't rebuild it.
  const prescriptions = useMemo(() => records?.flatMap((record) => ePrescription(record, userId) ?? []), [records, userId]);
  // Compared by id, since a change in records builds new objects for the same prescriptions.
  const isSelected = ({ id }: CheckoutPrescription) => selected.some((one) => one.id === id);

  const toggle = (prescription: CheckoutPrescription) =>
    setSelected(isSelected(prescription) ? selected.filter(({ id }) => id !== prescription.id) : [...selected, prescription]);

  const { run, busy } = useAction(
    async () => {
      // Read from the store itself at the press, not from a snapshot. With A attached before and A
      // and B ticked, only B goes out; with A alone ticked nothing is sent and the page just moves
      // on.
      const attached = CheckoutStore.store.prescriptions.map(({ id }) => id);
      // Unlike those that came with the cart's lines, these can be taken back.
      const rows = selected.filter(({ id }) => !attached.includes(id)).map((one) => ({ ...one, isPrescription: false }));
      const tell = (message: string) => showAlert({ title: 'Something went wrong', message });
      // The row's id doubles as the record id sent in ehrIds. attach also uses it to skip what was
      // added meanwhile, and remove to find the document.
      const isAttached = rows.length === 0 || (await attach(rows, async () => ({ ehrIds: rows.map(({ id }) => id) }), tell));
      return isAttached ? () => navigation.navigate('PharmaCheckout') : undefined;
    },
    { spinner: false },
  );

  // extraData tells the list that the ticks changed, since the data itself stays the same then.
  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Select VLR ePrescription" titleSize={20} />
      <HorizontalRule height={1} color={Colors.lighterGray} />
      <ListState
        {...list}
        data={prescriptions}
        keyOf={({ id }) => id}
        extraData={selected}
        renderItem={(prescription) => (
          <AppItem
            imageUrl={EncountersItemLogo}
            title={prescription.title}
            titleNumberOfLines={2}
            subTitle={prescription.subTitle}
            style={styles.row}
            rightComponent={
              <Press role="checkbox" aria-checked={isSelected(prescription)} aria-label={prescription.title} onPress={() => toggle(prescription)} hitSlop={4}>
                <Picture source={isSelected(prescription) ? toggleCheck : toggleAdd} width={40} height={40} />
              </Press>
            }
          />
        )}
        whileLoading={<PrescriptionLoading />}
        whenEmpty={<EmptyRequest picture={noPrescriptions} title="No prescription found" desc="Prescription/s added by the doctor will be shown here." />}
      />
      <PageFoot>
        <NextButton title="Select" onPress={run} busy={busy} disabled={selected.length === 0} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: space(4) } });
