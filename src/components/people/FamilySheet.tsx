import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { toSentenceCase } from '../../utils/CommonUtils';
import { fullName } from '../../utils/names';
import { Press } from '../buttons/Press';
import { ListFailure } from '../lists/ListFailure';
import { CustomBackdrop } from '../overlays/CustomBackdrop';
import { Sheet, SheetScrollView } from '../overlays/Sheet';
import { SheetHead } from '../overlays/SheetHead';
import type { SheetHandle } from '../overlays/sheetProps';
import { Text } from '../Text';
import { PersonPicture } from './PersonPicture';
import type { Person, useFamily } from './useFamily';

type Props = Pick<ReturnType<typeof useFamily>, 'people' | 'failure'> & {
  ref: Ref<Pick<SheetHandle, 'present'>>;
  title: string;
  onSelect: (person: Person) => void;
};

const ROW = 87;

/** The account holder and the dependents, one of whom is meant. */
export function FamilySheet({ ref, title, people, failure, onSelect }: Props) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }), []);
  const height = failure || people.length > 2 ? ROW * 5 : people.length === 2 ? ROW * 2.5 : ROW * 3;

  return (
    <Sheet ref={sheet} label={title} snapPoints={['10%', height]} index={1} backdrop={CustomBackdrop}>
      <SheetHead title={title} onClose={() => sheet.current?.dismiss()} />
      <SheetScrollView contentContainerStyle={styles.rows}>
        {people.map((person) => (
          <Press
            key={person._id}
            feedback="light"
            style={styles.row}
            onPress={() => {
              onSelect(person);
              sheet.current?.dismiss();
            }}
          >
            <PersonPicture person={person} size={50} />
            <View style={styles.texts}>
              <Text font="Gilroy-Bold" size="md" numberOfLines={2}>
                {fullName(person.firstName, person.middleName, person.lastName)}
              </Text>
              <Text size="xs" color={Colors.secondaryBlack}>
                {toSentenceCase(person.relationship ?? '')}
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
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 66, paddingHorizontal: space(2), paddingVertical: space(1.5), borderRadius: 12 },
  texts: { flex: 1 },
});
