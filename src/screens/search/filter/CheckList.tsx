/*
 * Lets a person tick entries of a searchable list and hands the ids back together. `usePickList`
 * supplies the entries, the request state and the choice in force; ticks gather in a local draft
 * that `select` receives at the end. The typed text is local as well and reaches `search` only
 * when it is submitted.
 */
import { useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import { SheetHead } from '../../../components/overlays/SheetHead';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import type { PickList } from './usePickList';

type Props = { title: string; list: PickList; close: () => void };

/** Any number out of a list that can be searched. What is ticked stays so when the list changes; it holds from "Select" on. */
export function CheckList({ title, list, close }: Props) {
  const { items, loading, error, refetch, selected, search, select } = list;
  // The choice in force is only the starting value: later changes of `selected` don't reach the
  // draft while the sheet is mounted.
  const [pending, setPending] = useState(selected);
  const [typed, setTyped] = useState('');

  // Works on ids alone, whether or not their entries are listed. With "a" and "b" ticked and a
  // search that finds only "c", ticking that gives three ids and the button reads "Select (3)".
  const toggle = (id: string, checked: boolean) => setPending(checked ? [...pending, id] : pending.filter((one) => one !== id));

  // What stands in place of the entries, called only when there are none: entries already listed
  // stay visible while loading or after a failure. Loading is tested first, so an earlier error
  // doesn't show during a new attempt.
  function instead() {
    if (loading) return <ActivityIndicator color={Colors.primary} aria-label="Loading" />;
    return error ? <ListFailure error={error} refresh={refetch} /> : <ListMessage title="Nothing found" />;
  }

  return (
    <View style={styles.sheet}>
      <SheetHead title={title} onClose={close} />
      <View style={styles.search}>
        <SearchInput
          showIcon
          placeholder="Type to search"
          value={typed}
          onChangeText={setTyped}
          onSubmitSearch={() => {
            Keyboard.dismiss();
            // Here and not in `onChangeText`, so a search starts once for each submitted text and
            // not with each key.
            search(typed);
          }}
        />
      </View>
      <SheetScrollView style={styles.fill} contentContainerStyle={styles.items} keyboardShouldPersistTaps="handled">
        {items.map(({ id, value }) => (
          <Checkbox key={id} label={value} checked={pending.includes(id)} onChange={(checked) => toggle(id, checked)} />
        ))}
        {items.length === 0 && instead()}
      </SheetScrollView>
      <View style={styles.foot}>
        <ActionButtons
          sideBySide
          actions={[
            { label: 'Clear all', plain: true, onPress: () => setPending([]) },
            {
              label: `Select (${pending.length})`,
              // The only place where the draft leaves the sheet. "Clear all" empties just the
              // draft, including ids that the current search hides, so it too needs "Select" to
              // take effect; closing from the head leaves the old choice in force.
              onPress: () => {
                close();
                select(pending);
              },
            },
          ]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  fill: { flex: 1 },
  search: { paddingHorizontal: space(5), paddingVertical: space(2) },
  items: { paddingHorizontal: space(5) },
  foot: { paddingHorizontal: space(5), paddingVertical: space(3) },
});
