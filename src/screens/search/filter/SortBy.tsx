/*
 * Offers the sort orders as a radio group inside a sheet. A press on an option changes only
 * `pending`; "Select" passes it on through `onSelect`, while "close" leaves the caller's choice as
 * it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Button } from '../../../components/buttons/Button';
import { Press } from '../../../components/buttons/Press';
import { OptionRows } from '../../../components/overlays/OptionList';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { Text } from '../../../components/Text';
import { lineSlop } from '../../../utils/hitSlop';
import { SortType } from '../searchParams';

/**
 * Also read by `SearchFilter`, which finds the label for its row here. An order missing from this
 * list can be neither chosen nor typed as `Sorting`.
 */
export const Sort_Type = [
  { value: SortType.popularity, label: 'Popularity' },
  { value: SortType.priceHighToLow, label: 'Price → High to low' },
  { value: SortType.priceLowToHigh, label: 'Price → Low to high' },
  { value: SortType.ratingsHighToLow, label: 'Ratings → High to Low' },
  { value: SortType.ratingsLowToHigh, label: 'Ratings → Low to High' },
] as const;

export type Sorting = (typeof Sort_Type)[number]['value'];

type Props = { chosen: Sorting; onSelect: (sorting: Sorting) => void; close: () => void };

/** How results are ordered: nothing holds before "Select". */
export function SortBy({ chosen, onSelect, close }: Props) {
  // `chosen` is read only on mounting. A later opening shows the current choice because
  // `SearchFilter` gives the content a new key each time; without that, an abandoned choice would
  // still be marked.
  const [pending, setPending] = useState(chosen);
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <View style={styles.head}>
        <Text role="heading" font="Gilroy-Bold" size={18}>
          Sort by
        </Text>
        <Press onPress={close} feedback="dim" hitSlop={lineSlop}>
          <Text>{' close'}</Text>
        </Press>
      </View>
      <View role="radiogroup" aria-label="Sort by">
        <OptionRows ringed options={Sort_Type} selected={pending} onSelect={setPending} />
      </View>
      <View style={styles.foot}>
        <Button
          text="Select"
          onPress={() => {
            // Both calls only set state in `SearchFilter`, so neither has to wait for the other.
            close();
            onSelect(pending);
          }}
        />
      </View>
    </SheetScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space(3) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(3), paddingBottom: space(2) },
  foot: { paddingHorizontal: space(3) },
});
