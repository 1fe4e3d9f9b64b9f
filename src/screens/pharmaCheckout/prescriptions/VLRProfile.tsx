/*
 * Lets the user choose a family member and opens that person's e-prescriptions. useFamily supplies
 * the people along with its loading and failure states, and a press hands the chosen person's id
 * to VLRPrescriptionModalContent, shown through the Modal route. Nothing is written to the
 * checkout here.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { FlatlistLoader } from '../../../components/lists/FlatlistLoader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { PersonPicture } from '../../../components/people/PersonPicture';
import { useFamily } from '../../../components/people/useFamily';
import { Text } from '../../../components/Text';
import { capitalizeFirstLetter, toSentenceCase } from '../../../utils/CommonUtils';
import { fullName } from '../../../utils/names';
import { VLRPrescriptionModalContent } from './VLRPrescriptionModalContent';

/** Whose e-prescriptions go with the order. */
export function VLRProfile() {
  const navigation = useNavigation();
  const { people, loading, failure } = useFamily({ holderIs: 'Primary' });
  // The full-page loader gives way as soon as there is one person or a failure. From then on rows,
  // spinner and failure share the scroll view, so a later failure shows beneath the people already
  // there. A row opens the records under recordsId, or under _id where that is null or undefined.
  // The page travels as an element in the navigation params, so its userId is fixed at the press
  // and the params can't be serialized.
  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Select Profile" titleSize={20} />
      <HorizontalRule height={1} color={Colors.lighterGray} />
      {people.length === 0 && !failure ? (
        <FlatlistLoader />
      ) : (
        <ScrollView contentContainerStyle={styles.rows}>
          {people.map((person) => (
            <Press
              key={person._id}
              feedback="light"
              style={styles.row}
              onPress={() => navigation.navigate('Modal', { content: <VLRPrescriptionModalContent userId={person.recordsId ?? person._id} /> })}
            >
              <PersonPicture person={person} size={48} />
              <View style={styles.texts}>
                <Text font="Gilroy-Bold" size="md" numberOfLines={1}>
                  {capitalizeFirstLetter(fullName(person.firstName, person.lastName))}
                </Text>
                <Text size="xs" color={greys['gray.500']}>
                  {toSentenceCase(person.relationship ?? '')}
                </Text>
              </View>
              <Icon name="chevronRight" size={24} />
            </Press>
          ))}
          {loading && <ActivityIndicator color={Colors.primary} accessibilityLabel="Loading" style={styles.row} />}
          {failure && <ListFailure {...failure} />}
        </ScrollView>
      )}
    </BaseScreen>
  );
}

/**
 * flexGrow lets short content, such as a failure alone, fill the height of the scroll view. The
 * spinner borrows row, so it takes the same least height as a person.
 */
const styles = StyleSheet.create({
  rows: { flexGrow: 1, paddingHorizontal: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 72 },
  texts: { flex: 1, gap: 2 },
});
