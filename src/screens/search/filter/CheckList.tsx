import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { SheetHead } from '../../../components/overlays/SheetHead';
import { SheetScrollView } from '../../../components/overlays/Sheet';

export type CheckListItem = { id: string; value: string };

type Props = {
  title: string;
  items: readonly CheckListItem[];
  selected: readonly string[];
  search: (text: string) => void;
  onSelect: (ids: string[]) => void;
  close: () => void;
};

/** Any number out of a list that can be searched. What is ticked stays so when the list changes; it holds from "Select" on. */
export function CheckList({ title, items, selected, search, onSelect, close }: Props) {
  const [pending, setPending] = useState([...selected]);
  const [typed, setTyped] = useState('');

  const toggle = (id: string, checked: boolean) => setPending(checked ? [...pending, id] : pending.filter((one) => one !== id));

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
            search(typed);
          }}
        />
      </View>
      <SheetScrollView style={styles.fill} contentContainerStyle={styles.items} keyboardShouldPersistTaps="handled">
        {items.map(({ id, value }) => (
          <Checkbox key={id} label={value} checked={pending.includes(id)} onChange={(checked) => toggle(id, checked)} />
        ))}
      </SheetScrollView>
      <View style={styles.foot}>
        <ActionButtons
          sideBySide
          actions={[
            { label: 'Clear all', plain: true, onPress: () => setPending([]) },
            {
              label: `Select (${pending.length})`,
              onPress: () => {
                close();
                onSelect(pending);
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
