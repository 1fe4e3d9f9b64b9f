/*
 * Offers up to three suggestions while a person types: the first doctor, institution and
 * specialization of the results. The results are first brought into one common shape, then drawn
 * as equal rows. A press doesn't open the record but hands its search text to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { IconOpenDetails } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ItemPicture } from '../../../components/lists/ItemPicture';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { SearchResults } from '../useGlobalSearch';

/**
 * `searchText` is apart from `title` because a doctor is shown in another word order than is
 * searched for.
 */
type Recommendation = { kind: 'doctor' | 'institution' | 'specialization'; title: string; subtitle: string; pictureUrl?: string | null; searchText: string };

/** The first of each kind found, if it has a name. */
function recommendationsFrom({ users, institutions, specializations }: SearchResults): Recommendation[] {
  // Takes the first element of each list. An empty list gives undefined, which is why the checks
  // below use `?.`.
  const [[doctor], [institution], [specialization]] = [users, institutions, specializations];
  const recommendations: Recommendation[] = [];
  // Both names are required, and a first doctor without them is not replaced by the second. With
  // firstName 'A' and lastName 'B' the title is 'B, A' and the search text 'A B'.
  if (doctor?.firstName && doctor.lastName) {
    const { firstName, lastName, signedUrl, specializations: fields } = doctor;
    recommendations.push({
      kind: 'doctor',
      title: `${lastName}, ${firstName}`,
      subtitle: fields?.[0]?.alias ?? '',
      pictureUrl: signedUrl,
      searchText: `${firstName} ${lastName}`,
    });
  }
  if (institution?.alias) {
    const { alias, assignedDoctorsCount: count } = institution;
    // A count of null or 0 becomes '', for which the row leaves out its second line.
    recommendations.push({ kind: 'institution', title: alias, subtitle: count ? `${count} Doctors` : '', searchText: alias });
  }
  if (specialization?.alias) {
    recommendations.push({ kind: 'specialization', title: specialization.alias, subtitle: 'Specialization', searchText: specialization.alias });
  }
  return recommendations;
}

/** What the person may be looking for, out of what has been found so far. */
export function RecommedationsList({ results, onPress }: { results: SearchResults; onPress: (searchText: string) => void }) {
  // `kind` can serve as the key since each kind occurs at most once. With nothing to suggest the
  // array is empty and nothing is drawn.
  return recommendationsFrom(results).map(({ kind, title, subtitle, pictureUrl, searchText }) => (
    <Press key={kind} onPress={() => onPress(searchText)} feedback="light" style={styles.row}>
      <ItemPicture pictureUrl={pictureUrl} size={50} icon={kind === 'doctor' ? 'user' : 'imageInverted'} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md" numberOfLines={1}>
          {title}
        </Text>
        {subtitle !== '' && (
          <Text size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
            {subtitle}
          </Text>
        )}
      </View>
      <Picture source={IconOpenDetails} width={16} height={16} />
    </Press>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 66 },
  texts: { flex: 1, gap: 2 },
});
