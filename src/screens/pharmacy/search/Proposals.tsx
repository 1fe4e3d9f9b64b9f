/*
 * Shows what could be searched for, in up to four blocks: the typed text itself, suggestions for
 * it, earlier searches and popular ones. The first three come from the parent, while the popular
 * ones are fetched here. Whatever is tapped goes to `autoFill`, so the parent alone decides what a
 * search does. A block without entries is left out together with its heading.
 */
import { useQuery } from '@apollo/client/react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { searchHistory, searchIcon } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Heading } from '../../../components/layout/Heading';
import { SearchFor } from '../../../components/lists/SearchFor';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { SearchHistoryEntry } from '../../../graphql/SearchHistoryQueries';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { GET_TOP_SEARCH_HISTORY } from '../graphql/PopularSearchQueries';

type Props = {
  typed: string;
  /**
   * Shown with a capital but searched as they came. Each text is also its React key, so the list
   * should hold no text twice.
   */
  suggestions: readonly string[];
  /**
   * An entry may lack its `searchQuery`. It then shows an empty row that can still be removed.
   */
  recent: readonly SearchHistoryEntry[];
  /** Searches for what was tapped. */
  autoFill: (text: string) => void;
  forget: (entry: SearchHistoryEntry) => Promise<unknown>;
};

/** What a person may want to search for: from what was typed, from earlier, and what others look for. */
export function Proposals({ typed, suggestions, recent, autoFill, forget }: Props) {
  // With "handled", a tap on a row counts at once while the keyboard is open. By default the first
  // tap would merely close the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.panel}>
      {typed.trim() !== '' && <SearchFor text={typed} onPress={() => autoFill(typed)} />}
      {suggestions.length > 0 && (
        <View>
          <Heading title="Top Searches" size="lg" />
          {suggestions.map((text) => (
            <SearchListItem key={text} picture={searchIcon} text={capitalizeFirstLetter(text)} onPress={() => autoFill(text)} />
          ))}
        </View>
      )}
      {recent.length > 0 && (
        <View>
          <Heading title="Recent searches" size="lg" />
          {recent.map((entry) => (
            <SearchListItem
              key={entry._id}
              picture={searchHistory}
              text={entry.searchQuery ?? ''}
              onPress={() => autoFill(entry.searchQuery ?? '')}
              onRemove={() => forget(entry)}
            />
          ))}
        </View>
      )}
      <PopularSearches autoFill={autoFill} />
    </ScrollView>
  );
}

/**
 * `onRemove` decides whether the row has a cross: earlier searches pass it, suggestions don't.
 */
type ItemProps = { picture: number; text: string; onPress: () => void; onRemove?: () => Promise<unknown> };

function SearchListItem({ picture, text, onPress, onRemove }: ItemProps) {
  // The cross lies beside the pressable text, not inside it, so forgetting an entry doesn't also
  // search for it.
  return (
    <View style={styles.row}>
      <Press onPress={onPress} feedback="light" style={styles.item}>
        <Picture source={picture} width={20} height={20} />
        <Text size="md" numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </Press>
      {onRemove && (
        <Press aria-label={`Forget ${text}`} onPress={onRemove} feedback="dim" style={styles.cross}>
          <Icon name="cross" size={22} color={greys['gray.500']} />
        </Press>
      )}
    </View>
  );
}

function PopularSearches({ autoFill }: Pick<Props, 'autoFill'>) {
  // Asked for without regard to the typed text, so the chips stay the same while someone types.
  const { data } = useQuery(GET_TOP_SEARCH_HISTORY, { variables: { intent: 'pharma' } });
  const texts = data?.getTopSearchHistory ?? [];
  // Covers loading, failure and an empty answer alike. Null also adds no gap to the panel, which
  // an empty view would.
  if (!texts.length) return null;
  return (
    <View>
      <Heading title="Popular searches" size="lg" />
      <View style={styles.chips}>
        {texts.map((text) => (
          <Press key={text} onPress={() => autoFill(text)} hitSlop={4} style={styles.chip}>
            <Text font="Gilroy-SemiBold">{text}</Text>
          </Press>
        ))}
      </View>
    </View>
  );
}

/**
 * Row and cross are both 44 high, which keeps them easy to hit; the text takes the width that is
 * left and is cut after one line.
 */
const styles = StyleSheet.create({
  panel: { gap: space(6), padding: space(4) },
  row: { flexDirection: 'row', alignItems: 'center' },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 44 },
  text: { flex: 1 },
  cross: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2), marginTop: space(3) },
  chip: { paddingHorizontal: space(4), paddingVertical: space(2), borderWidth: 1, borderRadius: 100, borderColor: Colors.bgLighterBlue },
});
