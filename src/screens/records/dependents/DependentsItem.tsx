/*
 * Draws one dependent as a pressable row of picture, name and relationship; where a press leads is
 * up to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { PersonPicture } from '../../../components/people/PersonPicture';
import { Text } from '../../../components/Text';
import type { UserDependent } from '../../../graphql/DependentQueries';
import { toSentenceCase } from '../../../utils/CommonUtils';
import { fullName } from '../../../utils/names';

export function DependentsItem({ dependent, onPress }: { dependent: UserDependent; onPress: () => void }) {
  // The name is built without the suffix, which the profile page does include. A missing
  // relationship becomes an empty text before it is put in sentence case.
  const { firstName, middleName, lastName, relationship } = dependent;
  return (
    <Press onPress={onPress} feedback="light" style={styles.row}>
      <PersonPicture person={dependent} size={48} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md" numberOfLines={2}>
          {fullName(firstName, middleName, lastName)}
        </Text>
        <Text size="xs" color={greys['gray.500']}>
          {toSentenceCase(relationship ?? '')}
        </Text>
      </View>
      <Icon name="chevronRight" size={20} color={Colors.secondaryBlack} />
    </Press>
  );
}

/**
 * `flex: 1` gives the texts the width left between picture and chevron, so a long name wraps to
 * its second line instead of pushing the chevron out. As 76 is only a minimum, the row can grow
 * with it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 76, paddingHorizontal: space(5), paddingVertical: space(2) },
  texts: { flex: 1, gap: 2 },
});
