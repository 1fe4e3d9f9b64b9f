/*
 * Lists institutions in one of two forms, both built from the same row. With `viewAll` it is a
 * short section under a heading, whose link leads to the Consultation tab; without it, it is the
 * whole list, which can be refreshed. Pressing a row opens the institution's page, with the record
 * reshaped by the helpers in found.ts.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ItemPicture } from '../../../components/lists/ItemPicture';
import { Text } from '../../../components/Text';
import type { FoundInstitution, FoundSpecialization } from '../graphql/SearchQueries';
import { asInstitution, asSpecialization } from './found';
import { FoundList } from './FoundList';
import { SeeAll } from './SeeAll';
import type { Ways } from './SearchOptions';

/**
 * Both the cut and the threshold of the link: 5 institutions show five rows and no link, 6 show
 * five rows and "See all".
 */
const FEW = 5;

/**
 * The union ties the props to the form: the short section needs `jumpTo` and `setFilter`, the
 * whole list needs `refresh`.
 */
type Props = {
  searchResults: readonly FoundInstitution[];
  /** The institution's page shows its doctors of this one. */
  specialization: FoundSpecialization | undefined;
} & (({ viewAll: true } & Ways) | { viewAll?: false; refresh: () => Promise<unknown> });

/** The institutions found. `viewAll`: the first of them under a heading. */
export function SpecializationInstitutionContainer({ searchResults, specialization, ...rest }: Props) {
  const navigation = useNavigation();
  const row = (institution: FoundInstitution) => (
    <InstitutionItem
      key={institution._id}
      institution={institution}
      onPress={() =>
        navigation.navigate('Institution', { item: asInstitution(institution), specialization: specialization && asSpecialization(specialization) })
      }
    />
  );

  // Testing `rest.viewAll` on the undivided `rest` lets TypeScript know which props are there:
  // `refresh` here, the two setters further down.
  if (!rest.viewAll) return <FoundList data={searchResults} renderItem={row} whenEmpty={<View />} refresh={rest.refresh} />;
  if (searchResults.length === 0) return null;

  const { jumpTo, setFilter } = rest;
  // Both are needed: the tab alone would open on whichever list was chosen last.
  function seeAll() {
    jumpTo('consultation');
    setFilter('institutions');
  }
  return (
    <View>
      <SeeAll title="Institutions" link={searchResults.length > FEW ? 'See all' : undefined} onPress={seeAll} />
      {searchResults.slice(0, FEW).map(row)}
    </View>
  );
}

function InstitutionItem({ institution: { alias, assignedDoctorsCount: count }, onPress }: { institution: FoundInstitution; onPress: () => void }) {
  // A missing count and a count of 0 both drop the line. The ternary matters, since `count && …`
  // would leave a bare 0 outside a Text, which React Native rejects.
  return (
    <Press onPress={onPress} style={styles.row}>
      <ItemPicture />
      <View style={styles.lines}>
        <Text font="Gilroy-Bold" size="md" color={Colors.textBlack}>
          {alias}
        </Text>
        {count ? (
          <Text size="xs" color={Colors.secondaryBlack}>
            {`${count} Doctors`}
          </Text>
        ) : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingTop: space(2), marginBottom: space(4) },
  lines: { flex: 1 },
});
