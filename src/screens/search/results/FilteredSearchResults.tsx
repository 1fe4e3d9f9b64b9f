/*
 * Shows the results of one kind, with badges above to switch between doctors, specializations and
 * institutions. The badge is held by the caller: a press goes out through `setFilter` and comes
 * back as `badge`, which decides the section drawn. Doctors and institutions are handed `refresh`;
 * the specializations are a plain scrolling list without it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { SpecializationContainer } from '../../../components/doctors/SpecializationContainer';
import { ListMessage } from '../../../components/lists/ListMessage';
import { TabButton } from '../../../components/lists/TabButton';
import type { SearchResults } from '../useGlobalSearch';
import { DoctorListContainer } from './DoctorListContainer';
import { asSpecialization } from './found';
import { SpecializationInstitutionContainer } from './SpecializationInstitutionContainer';

/**
 * The values double as keys of `SearchResults` and as words in the message, so 'institutions'
 * without rows reads "No institutions found". Renaming one changes the lookup and the text.
 */
export type Badge = 'doctors' | 'specializations' | 'institutions';

const badges = [
  { value: 'doctors', title: 'Doctors' },
  { value: 'specializations', title: 'Specializations' },
  { value: 'institutions', title: 'Institutions' },
] as const;

type Props = { results: SearchResults; badge: Badge; setFilter: (badge: Badge) => void; refresh: () => Promise<unknown> };

/** All that was found of one kind. */
export function FilteredSearchResults({ results, badge, setFilter, refresh }: Props) {
  const { users, specializations, institutions } = results;
  // Without doctors, their section says so itself.
  const isEmpty = badge !== 'doctors' && results[badge].length === 0;
  // Only the section of the current badge is mounted, so switching badges drops the other's scroll
  // position.
  return (
    <View style={styles.page}>
      <View style={styles.badges}>
        <TabButton tabs={badges} selected={badge} onPress={setFilter} />
      </View>
      {isEmpty && <ListMessage icon="imageInverted" title={`No ${badge} found`} style={styles.nothing} />}
      {badge === 'doctors' && <DoctorListContainer searchResults={users} refresh={refresh} />}
      {badge === 'specializations' && (
        <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" contentContainerStyle={styles.list}>
          <SpecializationContainer type="list" isSearched searchResults={specializations.map(asSpecialization)} />
        </ScrollView>
      )}
      {badge === 'institutions' && (
        <SpecializationInstitutionContainer searchResults={institutions} specialization={specializations[0]} refresh={refresh} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  badges: { paddingHorizontal: 20, paddingVertical: 12 },
  nothing: { justifyContent: 'flex-start', paddingVertical: 20 },
  list: { paddingHorizontal: 20, paddingBottom: 20 },
});
