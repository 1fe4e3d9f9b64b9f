/*
 * Runs the search page, which shows suggestions until a search is made and results from then on.
 * The text and the filter's choice live here and feed `useGlobalSearch`, whose results serve both
 * the recommendations and the result page. A delayed copy of the text decides by its length which
 * suggestions may show. Submitting the field, pressing the typed text or picking a suggestion all
 * lead to the results.
 */
import { useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { useGoBack } from '../../components/buttons/useGoBack';
import { Icon } from '../../components/Icon';
import { HeaderButton } from '../../components/layout/HeaderButton';
import { SearchNotice } from '../../components/lists/NoResult';
import { SearchFor } from '../../components/lists/SearchFor';
import { useDefaultLocation } from '../../services/useDefaultLocation';
import type { HistoryEntry } from './graphql/SearchQueries';
import { SearchOptions } from './results/SearchOptions';
import { SearchInput } from './SearchInput';
import { type Choice, SortType } from './searchParams';
import { RecentSearches } from './suggestions/RecentSearches';
import { RecommedationsList } from './suggestions/RecommedationsList';
import { useSearchHistory } from './suggestions/useSearchHistory';
import { useGlobalSearch } from './useGlobalSearch';

/**
 * Milliseconds, as `setTimeout` takes them.
 */
const PAUSE = 500;

/** What was typed, a moment later: suggestions that changed with every key would flicker. */
function useSettled(text: string): string {
  const [settled, setSettled] = useState(text);
  useEffect(() => void setTimeout(() => setSettled(text), PAUSE), [text]);
  // An emptied field counts at once, not after the pause. React allows a hook to set its own state
  // while rendering, and the condition ends the repeat: the next render finds `settled` empty.
  if (!text && settled) setSettled('');
  return settled;
}

/** Doctors, specializations, institutions and medicines from one field. */
export function Search() {
  const goBack = useGoBack();
  const [text, setText] = useState('');
  // Swaps the suggestions for the results, and the cross in the field for the filter.
  const [searched, setSearched] = useState(false);
  const [choice, setChoice] = useState<Choice>({ sort: SortType.none });
  // Hides the recommendations after a recent search was removed, until the text is changed again.
  const [onlyHistory, setOnlyHistory] = useState(false);
  const settled = useSettled(text);
  // Gets the text as typed, not the settled one, together with the filter's choice.
  const search = useGlobalSearch(text, choice);
  const { histories, forget } = useSearchHistory();
  const delivery = useDefaultLocation();

  function type(next: string) {
    setText(next);
    setOnlyHistory(false);
  }

  // For a text that was pressed and not typed: it has to go into the field first, since the search
  // reads `text`. Submitting from the keyboard needs only `setSearched`, as the text is there
  // already.
  function searchFor(next: string) {
    Keyboard.dismiss();
    setText(next);
    setSearched(true);
  }

  // The recommendations go only once `forget` has succeeded; if it fails, they stay.
  async function remove(entry: HistoryEntry) {
    await forget(entry);
    setOnlyHistory(true);
  }

  function suggestions() {
    if (!text) {
      return (
        <SearchNotice icon="searchPlaceholder" title="Search for anything" text="Find doctors, hospitals, medicines and laboratory services" />
      );
    }
    // The settled length decides: "a" shows just the line that searches for the text, "ab" adds
    // recent searches and "abc" recommendations too. `keyboardShouldPersistTaps` lets the first
    // tap reach a suggestion while the keyboard is open; without it that tap would only close the
    // keyboard.
    return (
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.suggestions}>
          <SearchFor text={text} onPress={() => searchFor(text)} />
          {settled.length > 2 && !onlyHistory && <RecommedationsList results={search.results} onPress={searchFor} />}
          {settled.length > 1 && (
            <RecentSearches
              histories={histories}
              searchInputData={text}
              onPress={({ searchQuery }) => searchFor(searchQuery ?? '')}
              onPressRightIcon={remove}
            />
          )}
        </ScrollView>
      </KeyboardAvoidingView>
    );
  }

  // `isSorted` is true for any sort but `SortType.none`, which is also the choice before a filter
  // is applied.
  return (
    <BaseScreen>
      <View style={styles.bar}>
        <HeaderButton label="Go back" onPress={goBack}>
          <Icon name="back_arrow" />
        </HeaderButton>
        <View style={styles.field}>
          <SearchInput
            actAs={searched ? 'searched' : 'input'}
            loading={search.loading}
            autoFocus
            plain
            placeholder="Search here"
            value={text}
            onChangeText={type}
            onSubmitSearch={() => setSearched(true)}
            clearInputValue={() => type('')}
            onApplyFilter={(values, sort) => setChoice({ values, sort })}
          />
        </View>
      </View>
      {searched ? <SearchOptions {...search} isSorted={choice.sort !== SortType.none} delivery={delivery} /> : suggestions()}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingHorizontal: space(5), paddingVertical: space(1), backgroundColor: '#F6F8FA' },
  field: { flex: 1 },
  fill: { flex: 1 },
  suggestions: { gap: space(2), padding: space(5) },
});
