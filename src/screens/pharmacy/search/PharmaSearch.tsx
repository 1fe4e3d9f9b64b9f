/*
 * Lets a person search the pharmacy's products, with proposals until there is an answer to show.
 * The field's text lives in `typed`; `begun` is the part of it that suggestions are fetched for,
 * and `search` holds the last submitted search with its answer. Typing changes the first two,
 * submitting goes through `searchFor` to `find`, which runs the search and then notes it in the
 * history. `body` picks the one thing to show from all of this, and the order of its checks
 * matters.
 */
import { useQuery } from '@apollo/client/react';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { CartButton } from '../../../components/header/CartButton';
import { Icon } from '../../../components/Icon';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { ListFailure } from '../../../components/lists/ListFailure';
import { NoResult, SearchNotice } from '../../../components/lists/NoResult';
import { Text } from '../../../components/Text';
import type { CatalogueProduct } from '../../../graphql/CatalogueQueries';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { toSentenceCase } from '../../../utils/CommonUtils';
import { MOST_VIEWED_PRODUCT } from '../graphql/SuggestionQueries';
import { PlaceFinder } from '../parts/PlaceFinder';
import { usePlace } from '../parts/usePlace';
import { ProductGrid } from '../products/ProductGrid';
import { Proposals } from './Proposals';
import { useProductSearch } from './useProductSearch';
import { useSearchHistory } from './useSearchHistory';

/** From so many letters on, the backend has an idea of what is meant. */
const SUGGESTS_FROM = 4;

export function PharmaSearch() {
  // Undefined until a place is known. `body` then offers a way to find one, and `run` refuses to
  // search without it.
  const place = usePlace();
  const [typed, setTyped] = useState('');
  /** What suggestions are for; nothing once a search has begun. */
  const [begun, setBegun] = useState('');
  const { search, run, clear } = useProductSearch(place);
  const { recent, note, forget } = useSearchHistory();
  // Lower case in the variables lets "Para" and "para" share one cached answer.
  const { data, previousData } = useQuery(MOST_VIEWED_PRODUCT, { variables: { searchString: begun.toLowerCase() }, skip: !begun });
  // Of those for an earlier text, what still fits stays until the new ones are there.
  const former = previousData?.mostViewedProduct?.filter((text) => text.toLowerCase().includes(begun.toLowerCase()));
  // `begun` is checked first because an empty text is part of every text: all former suggestions
  // would pass the filter. Going from "para" to "parac" keeps "Paracetamol" and drops "Paraffin"
  // until the new answer is there.
  const suggestions = (begun && (data?.mostViewedProduct ?? former)) || [];

  // The single way in for each change by hand, clearing included, so the three states can't drift
  // apart.
  function type(text: string) {
    setTyped(text);
    // "par" has three letters and asks for nothing; "para" has four and does. Deleting back to
    // three takes the suggestions away again.
    setBegun(text.length >= SUGGESTS_FROM ? text : '');
    if (!text) clear();
  }

  async function searchFor(text: string) {
    // Spaces alone are no search, and neither is the empty text of a history entry without a
    // query.
    if (!text.trim()) return;
    logEventWithDefaultKey('Pharmacy_search', 'submitted Search input');
    // Not while it is typed: Android's keyboards write a word twice that changes under them.
    setTyped(toSentenceCase(text));
    setBegun('');
    // The text goes out as it was given, not in the sentence case that the field now shows.
    await find(text);
  }

  // A retry after a failure comes here directly, so it is neither logged as a new submission nor
  // written into the field again.
  async function find(text: string) {
    // A search that failed stays out of the history. One that found nothing was answered and goes
    // in.
    if (await run(text)) await note(text);
  }

  /** Products that were found stay until the field is empty. Anything else would hide what is suggested for a corrected word. */
  const isCorrected = search !== undefined && typed !== toSentenceCase(search.text);

  // The first match wins. Loading comes before products, so a new search hides the old results. A
  // failure or an empty answer gives way to proposals as soon as the text is corrected, while
  // products that were found do not.
  function body() {
    if (!place) return <PlaceFinder whileLoading={<Spinner />} />;
    if (search?.loading) return <Spinner />;
    if (search?.error && !isCorrected) return <ListFailure error={search.error} refresh={() => find(search.text)} />;
    if (search?.products?.length) return <SearchResults data={search.products} showResultsFor={search.text} />;
    if (search?.products && !isCorrected) return <NoResult />;
    if (typed.trim() || recent.length) return <Proposals typed={typed} suggestions={suggestions} recent={recent} autoFill={searchFor} forget={forget} />;
    return <SearchNotice icon="searchPlaceholder" title="Explore our pharmacy" text="Search for medicine and products" />;
  }

  return (
    <BaseScreen>
      <SearchHeader typed={typed} onType={type} onSubmit={() => searchFor(typed)} onClear={() => type('')} />
      {body()}
    </BaseScreen>
  );
}

type HeaderProps = { typed: string; onType: (text: string) => void; onSubmit: () => void; onClear: () => void };

/**
 * Holds no text of its own: the value comes down from the screen and each change goes back up. The
 * band takes 85% of the width so that the cart button has room beside it.
 */
function SearchHeader({ typed, onType, onSubmit, onClear }: HeaderProps) {
  const goBack = useGoBack();
  return (
    <View style={styles.header}>
      <View style={styles.band}>
        <HeaderButton label="Go back" onPress={goBack}>
          <Icon name="arrowBack" size={space(7)} />
        </HeaderButton>
        <View style={styles.field}>
          <SearchInput
            autoFocus
            plain
            placeholder="Search for medicine items etc..."
            value={typed}
            onChangeText={onType}
            onSubmitSearch={onSubmit}
            clearInputValue={onClear}
            style={styles.input}
          />
        </View>
      </View>
      <CartButton />
    </View>
  );
}

function SearchResults({ data, showResultsFor }: { data: CatalogueProduct[]; showResultsFor: string }) {
  return (
    <View style={styles.results}>
      <Text numberOfLines={1} style={styles.for}>
        Showing result for <Text font="Gilroy-Bold">{showResultsFor}</Text>
      </Text>
      <ProductGrid products={data} />
    </View>
  );
}

const Spinner = () => <ActivityIndicator size="large" color={Colors.primary} aria-label="Searching" style={styles.spinner} />;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(3), paddingVertical: space(2) },
  band: { flexDirection: 'row', alignItems: 'center', width: '85%', paddingLeft: space(4), borderRadius: 25, backgroundColor: Colors.lightGrayer },
  field: { flex: 1 },
  input: { fontFamily: Fonts['Gilroy-Bold'], fontSize: 15 },
  results: { flex: 1, paddingHorizontal: 10 },
  for: { paddingHorizontal: 6, paddingVertical: space(4) },
  spinner: { height: '60%' },
});
