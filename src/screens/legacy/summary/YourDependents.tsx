/*
 * Lists the dependents found in the earlier account's records, each with a picture, a full name
 * and the relationship. It only displays them: there is nothing to choose or change here, and the
 * card is absent if there are none.
 */
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { PersonPicture } from '../../../components/people/PersonPicture';
import { Text } from '../../../components/Text';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { fullName } from '../../../utils/names';
import { MigrationCard } from './MigrationCard';

/** The family of the earlier account. */
export function YourDependents() {
  const { legacyRecords } = useSnapshot(LegacyMigrationStore.store);
  // legacyRecords may still be empty, in which case this is undefined and the check below leaves
  // the card out.
  const dependents = legacyRecords?.dependents;
  // Array.isArray covers null, undefined and any other shape in one go, so map() below can't fail
  // on the list itself. An empty list would otherwise leave a title with nothing under it.
  if (!Array.isArray(dependents) || dependents.length === 0) return null;
  // Rows are keyed by position, as no id is read from a dependent. That holds while the list is
  // shown as it came; sorting or removing rows would need a key of their own.
  return (
    <MigrationCard sign={<Icon name="people" size={24} color={Colors.primary} />} title="Your Dependents">
      {dependents.map(({ firstName, lastName, relationship }, index) => (
        <View key={index} style={styles.row}>
          <PersonPicture person={{ firstName }} size={40} />
          <View style={styles.texts}>
            <Text font="Gilroy-SemiBold" numberOfLines={1}>
              {fullName(firstName, lastName)}
            </Text>
            <Text size="xs" color={Colors.secondaryBlack}>
              {relationship}
            </Text>
          </View>
        </View>
      ))}
    </MigrationCard>
  );
}

/**
 * The flexible column gives the texts the width beside the picture, which lets a long name be cut
 * to its one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1 },
});
