/*
 * Filters saved IDs by the pill that is selected and hands the result to `ListState`, which also
 * gets the loading, error and refresh values untouched. The selected pill is local state; the
 * cards come from the parent and are never changed here. What a row looks like is left to
 * `renderItem`, and the text for an empty list to `whenEmpty`.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { idCard } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import type { SavedId } from '../../graphql/SavedIdQueries';
import { EmptyRequest } from '../lists/EmptyRequest';
import { FlatlistLoader } from '../lists/FlatlistLoader';
import { ListMessage } from '../lists/ListMessage';
import { ListState } from '../lists/ListState';
import { TabButton } from '../lists/TabButton';
import type { IdChip } from './idTypes';

export type IdListProps<Card extends SavedId> = {
  /** Absent until the first answer. */
  cards: readonly Card[] | undefined;
  /**
   * Must hold at least one pill, since the first one is selected at the start.
   */
  chips: readonly IdChip[];
  /** `opensType`: among all types, the card is the first of its own. */
  renderItem: (card: Card, opensType: boolean) => ReactElement;
  whenEmpty?: (hasOthers: boolean) => ReactElement;
  loading: boolean;
  error: unknown;
  refresh: () => Promise<unknown>;
};

/**
 * `hasOthers` is true when cards exist but the pill hides them: with three PWD cards and "Senior
 * Citizen" selected, the list is empty and the title reads "Nothing of this kind yet".
 */
const inviteToAdd = (hasOthers: boolean) => (
  <ListMessage
    picture={idCard}
    title={hasOthers ? 'Nothing of this kind yet' : 'No Saved Ids yet'}
    text="Upload your ID and get verified to enjoy discounts and faster transactions"
  />
);

/** The same for lists of one person, or of one purpose. */
export const noSavedIds = () => (
  <EmptyRequest picture={idCard} title="No saved IDs yet" desc="Upload your ID and get verified. to enjoy discounts and faster transactions" />
);

/** Saved IDs under a row of pills for their types. */
export function IdList<Card extends SavedId>({ cards, chips, renderItem, whenEmpty = inviteToAdd, ...rest }: IdListProps<Card>) {
  const [selected, select] = useState(chips[0].value);
  // Stays undefined while `cards` is, so that "no answer yet" can be told from an empty list.
  const shown = cards?.filter(({ name }) => selected === 'all' || name === selected);
  // `opensType` compares a card with its neighbour above only, so cards of one type must stand
  // together. Under "all", the names pwd_id, pwd_id, sc_id give true, false, true; under any other
  // pill it is false throughout.
  return (
    <View style={styles.list}>
      <TabButton inset={space(5)} tabs={chips} selected={selected} onPress={select} />
      <ListState
        {...rest}
        data={shown}
        keyOf={({ _id }) => _id}
        renderItem={(card, index) => renderItem(card, selected === 'all' && shown?.[index - 1]?.name !== card.name)}
        whileLoading={<FlatlistLoader />}
        whenEmpty={whenEmpty(Boolean(cards?.length))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, gap: space(3), paddingTop: space(3) } });
