import type { ReactElement } from 'react';

import type { SavedId } from '../../graphql/SavedIdQueries';
import { TabView } from '../lists/TabView';
import { IdList, type IdListProps } from './IdList';

/** Whose cards: the holder's own, or those of all dependents. */
export type IdTab = 'primary' | 'dependents';

type Props<Card extends SavedId> = Omit<IdListProps<Card>, 'cards' | 'renderItem'> & {
  cards: Record<IdTab, readonly Card[]> | undefined;
  renderItem: (card: Card, tab: IdTab, opensType: boolean) => ReactElement;
  /** Together: for a page that turns to one of them itself. */
  selected?: IdTab;
  onSelect?: (tab: IdTab) => void;
};

/** The saved IDs of an account, under a tab for the holder and one for the dependents. */
export function IdTabs<Card extends SavedId>({ cards, renderItem, selected, onSelect, ...list }: Props<Card>) {
  const page = (tab: IdTab) => <IdList {...list} cards={cards?.[tab]} renderItem={(card, opensType) => renderItem(card, tab, opensType)} />;
  return (
    <TabView
      selected={selected}
      onSelect={onSelect}
      tabs={[
        { key: 'primary', title: 'Primary', content: page('primary') },
        { key: 'dependents', title: 'Dependents', content: page('dependents') },
      ]}
    />
  );
}
