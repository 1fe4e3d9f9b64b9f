import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { CustomBackdrop } from '../../../components/overlays/CustomBackdrop';
import { Sheet, SheetScrollView } from '../../../components/overlays/Sheet';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { fullName } from '../../../utils/names';
import { PatientPicture } from './PatientPicture';
import type { Patient, usePatients } from './usePatients';

type Props = Pick<ReturnType<typeof usePatients>, 'patients' | 'failure'> & {
  ref: Ref<Pick<SheetHandle, 'present'>>;
  onSelect: (patient: Patient) => void;
};

const ROW = 87;

/** The account holder and the dependents, one of whom is ill. */
export function ConsultUserBottomModal({ ref, patients, failure, onSelect }: Props) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }), []);
  const height = failure || patients.length > 2 ? ROW * 5 : patients.length === 2 ? ROW * 2.5 : ROW * 3;

  return (
    <Sheet ref={sheet} label="Select Patient" snapPoints={['10%', height]} index={1} backdrop={CustomBackdrop}>
      <View style={styles.top}>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          Select Patient
        </Text>
        <CloseCross onPress={() => sheet.current?.dismiss()} />
      </View>
      <SheetScrollView contentContainerStyle={styles.rows}>
        {patients.map((patient) => (
          <Press
            key={patient._id}
            feedback="light"
            style={styles.row}
            onPress={() => {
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
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space(5), paddingRight: space(2) },
  rows: { paddingHorizontal: space(3), paddingBottom: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 66, paddingHorizontal: space(2), borderRadius: 12 },
});
