/*
 * Shows a patient's encounters and prescriptions as tabs, with the saved IDs as a third where
 * asked for. Both record lists are read here and not inside their tabs, so one return handler can
 * renew them together. A pressed row goes into the cache first and is then opened by its ids.
 */
import { useNavigation } from '@react-navigation/native';

import { EncountersItemLogo, noEncounters, noPrescriptions, PrescriptionsItemLogo } from '../../../assets/images/images';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { TabView } from '../../../components/lists/TabView';
import { useOnReturn } from '../../../components/useOnReturn';
import { RecordTab } from './RecordTab';
import { SaveIds } from './SaveIds';
import { type RecordRow, useEncounters, useHandOn, usePrescriptions } from './useRecords';

type Props = {
  /** The patient: the holder's `externalClientId` or a dependent's `_id`. */
  userId: string;
  /** Shows the dependent's saved IDs, too. */
  hasSavedId: boolean;
};

/**
 * Catches the failure of a request that nobody awaits, which would otherwise be an unhandled
 * rejection. The lists get their error from the hooks and not from this promise.
 */
const quietly = (request: Promise<unknown>) => void request.catch(() => undefined);

/** What one patient has on file. */
export function TabContainer({ userId, hasSavedId }: Props) {
  const navigation = useNavigation();
  const handOn = useHandOn(userId);
  const encounters = useEncounters(userId);
  const prescriptions = usePrescriptions(userId);
  // `look` and not `refetch`: an unchanged first page then costs one request for each list,
  // however many pages it has.
  useOnReturn(() => {
    quietly(encounters.look());
    quietly(prescriptions.look());
  });

  function open(route: 'HealthRecordDetails' | 'Prescription', row: RecordRow) {
    // Before `navigate`, so that the record is in the cache by the time the next screen asks for
    // it.
    handOn(row);
    navigation.navigate(route, { encounterId: row.id, userId, title: row.case });
  }

  // Without `hasSavedId` no `SaveIds` element is made, so its query isn't sent for the account's
  // holder.
  return (
    <TabView
      tabs={[
        {
          key: 'Encounters',
          title: 'Encounters',
          content: (
            <RecordTab
              records={encounters}
              itemsIcon={EncountersItemLogo}
              onPressItem={(row) => open('HealthRecordDetails', row)}
              whenEmpty={<EmptyRequest picture={noEncounters} title="No consultation encounters yet" desc="Your completed consultations will appear here once they are available." />}
            />
          ),
        },
        {
          key: 'Prescriptions',
          title: 'Prescriptions',
          content: (
            <RecordTab
              records={prescriptions}
              itemsIcon={PrescriptionsItemLogo}
              onPressItem={(row) => open('Prescription', row)}
              whenEmpty={<EmptyRequest picture={noPrescriptions} title="No prescription found" desc="Prescription/s added by the doctor will be shown here." />}
            />
          ),
        },
        ...(hasSavedId ? [{ key: 'Saved IDs', title: 'Saved IDs', content: <SaveIds userId={userId} /> }] : []),
      ]}
    />
  );
}
