/*
 * A sheet that lists the account's people and hands the pressed one to `onSelect`. The parent
 * opens it through `present` on the ref and owns both the list and the choice; no selection is
 * kept here. `people` and `failure` have the shape `useFamily` returns. A failure shows below
 * whoever could be read and takes the place of the row for adding somebody.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { toSentenceCase } from '../../utils/CommonUtils';
import { fullName } from '../../utils/names';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { ListFailure } from '../lists/ListFailure';
import { CustomBackdrop, DarkBackdrop } from '../overlays/CustomBackdrop';
import { Sheet, SheetScrollView } from '../overlays/Sheet';
import { SheetHead } from '../overlays/SheetHead';
import type { SheetHandle } from '../overlays/sheetProps';
import { Text } from '../Text';
import { PersonPicture } from './PersonPicture';
import { MOST_DEPENDENTS, type Person, type useFamily } from './useFamily';

type Props = Pick<ReturnType<typeof useFamily>, 'people' | 'failure'> & {
  /**
   * Parents can only open the sheet. Closing stays in here, with the head and the rows.
   */
  ref: Ref<Pick<SheetHandle, 'present'>>;
  title: string;
  onSelect: (person: Person) => void;
  /** Leads to the form for somebody who isn't there yet. */
  onAdd?: () => void;
  /** Belongs to a form: as high and as dark around it as the form's other sheets, with lines between the people. */
  ofForm?: boolean;
};

/**
 * The unit for the sheet's height, not the height of a row, which starts at 66.
 */
const ROW = 87;

/** The account holder and the dependents, one of whom is meant. */
export function FamilySheet({ ref, title, people, failure, onSelect, onAdd, ofForm = false }: Props) {
  const sheet = useRef<SheetHandle>(null);
  // `?.` makes `present` do nothing while the sheet isn't mounted. The empty list keeps the handle
  // the same object between renders.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }), []);
  const rows = people.length + (onAdd ? 1 : 0);
  // A form's sheet is always 465 high. Otherwise it is 435 with a failure or more than two rows,
  // 217.5 with exactly two, and 261 with one or none. The row for adding counts, so the holder
  // alone with `onAdd` makes two.
  const height = ofForm ? ROW * 5 + 30 : failure || rows > 2 ? ROW * 5 : rows === 2 ? ROW * 2.5 : ROW * 3;
  // The holder is among `people` but is no dependent, hence the minus one: with a limit of 10, the
  // list is full at eleven entries.
  const isFull = people.length - 1 >= MOST_DEPENDENTS;

  // `index` counts from zero, so 1 means the computed height and not the 10% stop.
  return (
    <Sheet ref={sheet} label={title} snapPoints={['10%', height]} index={1} backdrop={ofForm ? DarkBackdrop : CustomBackdrop}>
      <SheetHead title={title} onClose={() => sheet.current?.dismiss()} />
      <SheetScrollView contentContainerStyle={styles.rows}>
        {people.map((person) => (
          <Press
            key={person._id}
            feedback="light"
            style={[styles.row, ofForm && styles.lined]}
            onPress={() => {
              onSelect(person);
              sheet.current?.dismiss();
            }}
          >
            <PersonPicture person={person} size={ofForm ? 48 : 50} />
            <View style={styles.texts}>
              <Text font={ofForm ? 'Gilroy-SemiBold' : 'Gilroy-Bold'} size="md" numberOfLines={2}>
                {fullName(person.firstName, person.middleName, person.lastName)}
              </Text>
              <Text size="xs" color={Colors.secondaryBlack}>
                {toSentenceCase(person.relationship ?? '')}
              </Text>
            </View>
          </Press>
        ))}
        {onAdd && !failure && (
          <Press
            disabled={isFull}
            feedback="light"
            style={styles.row}
            onPress={() => {
              // Nothing else closes the sheet on this way, so it has to happen before `onAdd`
              // leads on.
              sheet.current?.dismiss();
              onAdd();
            }}
          >
            <View style={styles.plus}>
              <Icon name="plusCircle" size={26} color={isFull ? Colors.secondaryBlack : Colors.primary} />
            </View>
            <Text font="Gilroy-Bold" size="md" color={isFull ? Colors.secondaryBlack : Colors.primary} style={styles.texts}>
              {isFull ? 'You have reached maximum dependents' : 'Add new dependent'}
            </Text>
          </Press>
        )}
        {failure && <ListFailure {...failure} />}
      </SheetScrollView>
    </Sheet>
  );
}

/**
 * Rows have a least height only, so a name on two lines can make its row taller. `plus` is as wide
 * as the pictures outside forms, 50, which keeps the texts in one line.
 */
const styles = StyleSheet.create({
  rows: { paddingHorizontal: space(3), paddingBottom: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 66, paddingHorizontal: space(2), paddingVertical: space(1.5), borderRadius: 12 },
  lined: { borderBottomWidth: 1, borderColor: Colors.lighterGray, borderRadius: 0 },
  texts: { flex: 1 },
  plus: { width: 50, alignItems: 'center' },
});
