import type { ReactElement } from 'react';

import { ListState } from '../../../components/lists/ListState';

type Props<Item> = {
  data: readonly Item[];
  renderItem: (item: Item) => ReactElement;
  whenEmpty: ReactElement;
  refresh: () => Promise<unknown>;
};

/** All of one kind that a search has found: only the rows in sight are drawn. */
export function FoundList<Item extends { _id: string }>({ data, renderItem, whenEmpty, refresh }: Props<Item>) {
  return (
    <ListState
      data={data}
      renderItem={renderItem}
      keyOf={({ _id }) => _id}
      error={undefined}
      loading={false}
      whileLoading={whenEmpty}
      whenEmpty={whenEmpty}
      refresh={refresh}
      // The field above may still have the keyboard open.
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingHorizontal: 20, paddingBottom: 20 }}
    />
  );
}
