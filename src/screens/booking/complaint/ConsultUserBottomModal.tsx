/*
 * Lists the patients in a bottom sheet and reports the one tapped. The parent opens it through the
 * ref, and the sheet closes itself after a choice or by the cross in its head. Patients and
 * failure come from usePatients by way of the parent; a failure is shown below whatever rows there
 * are.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { CustomBackdrop } from '../../../components/overlays/CustomBackdrop';
import { Sheet, SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { fullName } from '../../../utils/names';
import { PatientPicture } from './PatientPicture';
import type { Patient, usePatients } from './usePatients';

/**
 * Taken from what usePatients returns, so a change there shows up here when types are checked.
 */
type Props = Pick<ReturnType<typeof usePatients>, 'patients' | 'failure'> & {
  /**
   * Callers can open the sheet and no more; closing stays in here.
   */
  ref: Ref<Pick<SheetHandle, 'present'>>;
  onSelect: (patient: Patient) => void;
};

/**
 * The unit of the sheet's height. It is more than a row's minHeight of 66, which leaves room for
 * the head and the padding.
 */
const ROW = 87;

/** The account holder and the dependents, one of whom is ill. */
export function ConsultUserBottomModal({ ref, patients, failure, onSelect }: Props) {
  const sheet = useRef<SheetHandle>(null);
  // The empty list is enough, because sheet.current is read at the time of the call and not when
  // the handle is made.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }), []);
  // A failure gets the tallest size whatever the number of patients, since its notice needs room
  // under the rows. So do three patients or more: 87 × 5 = 435, beyond which the list scrolls.
  const height = failure || patients.length > 2 ? ROW * 5 : patients.length === 2 ? ROW * 2.5 : ROW * 3;

  // Index 1 opens the sheet at the computed height; the 10% before it is the lower stop when
  // dragging.
  return (
    <Sheet ref={sheet} label="Select Patient" snapPoints={['10%', height]} index={1} backdrop={CustomBackdrop}>
      <SheetHead title="Select Patient" onClose={() => sheet.current?.dismiss()} />
      <SheetScrollView contentContainerStyle={styles.rows}>
        {patients.map((patient) => (
          <Press
            key={patient._id}
            feedback="light"
            style={styles.row}
            onPress={() => {
              // The choice is reported before the sheet goes, so the parent already has the new
              // patient while it closes.
              onSelect(patient);
              sheet.current?.dismiss();
            }}
          >
            <PatientPicture patient={patient} size={50} />
            <View>
              <Text font="Gilroy-Bold" size="md">
                {fullName(patient.firstName, patient.lastName)}
              </Text>
              <Text size="xs" color={Colors.secondaryBlack}>
                {capitalizeFirstLetter((patient.relationship ?? '').toLowerCase())}
              </Text>
            </View>
          </Press>
        ))}
        {failure && <ListFailure {...failure} />}
      </SheetScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: space(3), paddingBottom: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 66, paddingHorizontal: space(2), borderRadius: 12 },
});
