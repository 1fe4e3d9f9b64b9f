/*
 * Lists earlier searches, each with a press to search again and a cross to forget it. The entries
 * and both callbacks come from the caller; the list keeps no copy, so a forgotten entry disappears
 * only when `histories` arrives without it. Until then its own row tracks the running removal.
 */
import { StyleSheet, View } from 'react-native';

import type { IconKey } from '../../../assets/icons';
import { greys, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { errorText } from '../../../utils/errorText';
import type { HistoryEntry } from '../graphql/SearchQueries';

type Props = {
  histories: readonly HistoryEntry[];
  /**
   * Only its length counts here: the heading appears from the second character on, while the rows
   * are shown either way.
   */
  searchInputData: string;
  onPress: (entry: HistoryEntry) => void;
  onPressRightIcon: (entry: HistoryEntry) => Promise<void>;
};

/** Earlier searches. A single one is no list. */
export function RecentSearches({ histories, searchInputData, onPress, onPressRightIcon }: Props) {
  // With two entries, forgetting one makes the whole section vanish, the remaining entry included.
  if (histories.length < 2) return null;
  return (
    <View>
      {searchInputData.length > 1 && (
        <Text role="heading" font="Gilroy-Bold" size={18}>
          Recent searches
        </Text>
      )}
      {histories.map((entry) => (
        <ListItem
          key={entry._id}
          leftIcon="history"
          rightIcon="cross"
          text={entry.searchQuery ?? ''}
          onPress={() => onPress(entry)}
          onPressRightIcon={() => onPressRightIcon(entry)}
        />
      ))}
    </View>
  );
}

type ItemProps = { leftIcon: IconKey; rightIcon: IconKey; text: string; onPress: () => void; onPressRightIcon: () => Promise<void> };

/**
 * A component of its own because each row needs its own useAction: hooks can't be called inside
 * the map, and a shared one would dim all the rows for one removal.
 */
function ListItem({ leftIcon, rightIcon, text, onPress, onPressRightIcon }: ItemProps) {
  const { run, busy } = useAction(onPressRightIcon, {
    spinner: false,
    // A rejected `onPressRightIcon` ends up here as an alert, and the row stays in the list, since
    // `histories` hasn't changed.
    onFailure: (failure) => showAlert({ title: 'Error', message: errorText(failure) }),
  });
  // The two presses lie side by side and not one in the other, so a tap on the cross doesn't start
  // the search as well.
  return (
    <View style={[styles.row, busy && styles.leaving]}>
      <Press onPress={onPress} feedback="light" style={styles.item}>
        <Icon name={leftIcon} size={24} color={greys['dark.300']} />
        <Text size={18} color={greys['dark.300']} numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </Press>
      <Press aria-label={`Forget ${text}`} onPress={run} feedback="dim" style={styles.cross}>
        <Icon name={rightIcon} size={18} color={greys['dark.300']} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  leaving: { opacity: 0.4 },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(4), height: 50 },
  text: { flex: 1 },
  cross: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
});
