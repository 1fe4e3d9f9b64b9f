/*
 * Lays out the four kinds of results in one scrolling page, each in its own section with a divider
 * between. It keeps no state: `jumpTo` and `setFilter` are passed down so that a section's link
 * can lead to the full list. Products get only `jumpTo`, as they have no badge to filter by.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { SpecializationContainer } from '../../../components/doctors/SpecializationContainer';
import type { SearchResults } from '../useGlobalSearch';
import { DoctorListContainer } from './DoctorListContainer';
import { asSpecialization } from './found';
import { AllProductItems } from './products/AllProductItems';
import type { Delivery, Ways } from './SearchOptions';
import { SpecializationInstitutionContainer } from './SpecializationInstitutionContainer';

/** The first of each kind, with links to all. */
export function AllRoute({ results, delivery, jumpTo, setFilter }: Ways & { results: SearchResults; delivery: Delivery }) {
  const { users, specializations, institutions, products } = results;
  return (
    <ScrollView showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
      <DoctorListContainer searchResults={users} viewAll showLabel jumpTo={jumpTo} setFilter={setFilter} />
      <Divider before={specializations} />
      <SpecializationContainer
        type="list"
        isSearched
        searchResults={specializations.map(asSpecialization)}
        showHeader
        viewAll
        jumpTo={jumpTo}
        setFilter={setFilter}
      />
      <Divider before={institutions} />
      <SpecializationInstitutionContainer searchResults={institutions} specialization={specializations[0]} viewAll jumpTo={jumpTo} setFilter={setFilter} />
      <Divider before={products} />
      <AllProductItems product={products} defaultLocation={delivery} jumpTo={jumpTo} />
    </ScrollView>
  );
}

/**
 * The bar is drawn only if the section after it has rows. Otherwise just the margins remain: 32 of
 * empty space instead of 40 with the bar.
 */
const Divider = ({ before }: { before: readonly unknown[] }) => <View style={[styles.divider, before.length > 0 && styles.bar]} />;

/**
 * The divider's -20 cancels the page's padding of 20, so the bar reaches both edges.
 */
const styles = StyleSheet.create({
  page: { padding: 20 },
  divider: { marginVertical: 16, marginHorizontal: -20 },
  bar: { height: 8, backgroundColor: Colors.lightGrayer },
});
