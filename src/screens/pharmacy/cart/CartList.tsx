/*
 * Turns the nested groups of the cart store into one flat list, so that pharmacies and lines
 * scroll and recycle as rows. Loading, paging, refreshing and retrying are wired straight to the
 * store; removal and instructions are passed through to the page.
 */
import { useMemo, type ReactElement } from 'react';
import { useSnapshot } from 'valtio';

import { ListState } from '../../../components/lists/ListState';
import { CartAppItem, type ShownLine, type ShownStore, StoreRow } from './CartRows';
import { CartSkeletonUI } from './CartSkeletonUI';
import { cart } from './cart';
import { EmptyCart } from './EmptyCart';

/**
 * The two kinds are told apart by the key line alone, so a store row must not get a field of that
 * name; its count is called lines.
 */
type Row = { line: ShownLine } | { store: ShownStore; lines: number; isTicked: boolean };

type Props = {
  header: ReactElement;
  onRemove: (id: string) => void;
  onInstruct: (line: ShownLine) => void;
};

const keyOf = (row: Row) => ('line' in row ? row.line._id : row.store._id);

/** The pharmacies of the cart, each followed by its lines. */
export function CartList({ header, onRemove, onInstruct }: Props) {
  const { groups, isRead, loading, error } = useSnapshot(cart.store);
  // The snapshot keeps the same groups object until something in it changes, so other renders
  // reuse the rows.
  const rows = useMemo(
    () =>
      isRead
        ? groups.flatMap(({ store, items }): Row[] => {
            const staying = items.filter(({ isLeaving }) => !isLeaving);
            // Without this a pharmacy whose last line is leaving would keep its heading, and a
            // ticked one, as every is true for an empty list.
            if (!staying.length) return [];
            return [{ store, lines: staying.length, isTicked: staying.every(({ isTicked }) => isTicked) }, ...staying.map((line) => ({ line }))];
          })
        : undefined,
    [groups, isRead],
  );
  // Before the first read rows is undefined and not empty, so the cart isn't called empty too
  // early.
  if (rows?.length === 0 && !loading && !error) return <EmptyCart />;
  return (
    <ListState
      data={rows}
      keyOf={keyOf}
      renderItem={(row) =>
        'line' in row ? <CartAppItem line={row.line} onRemove={onRemove} onInstruct={onInstruct} /> : <StoreRow {...row} />
      }
      getItemType={(row) => ('line' in row ? 'line' : 'store')}
      loading={loading}
      loadingMore={loading && Boolean(rows?.length)}
      error={error}
      whileLoading={<CartSkeletonUI />}
      whenEmpty={<EmptyCart />}
      refresh={cart.reload}
      onEndReached={cart.loadMore}
      tryAgain={cart.tryAgain}
      onEndReachedThreshold={0.5}
      keyboardShouldPersistTaps="handled"
      // On iOS it also scrolls to the quantity that is typed.
      automaticallyAdjustKeyboardInsets
      ListHeaderComponent={rows?.length ? header : null}
    />
  );
}
