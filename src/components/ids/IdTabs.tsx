import { type ReactElement, useState } from 'react';

import type { SavedId } from '../../graphql/SavedIdQueries';
import { MyTab } from '../lists/MyTab';
import { IdList, type IdListProps } from './IdList';

/** Whose cards: the holder's own, or those of all dependents. */
export type IdTab = 'primary' | 'dependents';

type Props<Card extends SavedId> = Omit<IdListProps<Card>, 'cards' | 'selected' | 'onSelect' | 'renderItem'> & {
  cards: Record<IdTab, readonly Card[]> | undefined;
  renderItem: (card: Card, tab: IdTab, opensType: boolean) => ReactElement;
};

/** The saved IDs of an account, under a tab for the holder and one for the dependents. */
export function IdTabs<Card extends SavedId>({ cards, chips, renderItem, ...list }: Props<Card>) {
  const first = chips[0].value;
  const [selected, select] = useState({ primary: first, dependents: first });
  const body = (tab: IdTab) => (
    <IdList
      {...list}
      cards={cards?.[tab]}
      chips={chips}
      selected={selected[tab]}
      onSelect={(chip) => select({ ...selected, [tab]: chip })}
      renderItem={(card, opensType) => renderItem(card, tab, opensType)}
    />
  );
  return (
    <MyTab
      content={[
        { tabName: 'Primary', tabBody: body('primary') },
        { tabName: 'Dependents', tabBody: body('dependents') },
      ]}
    />
  );
}
