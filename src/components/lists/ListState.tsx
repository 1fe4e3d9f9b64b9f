import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { memo, useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { toastError } from '../overlays/toast';
import { ListFailure } from './ListFailure';
import { NextPage } from './NextPage';
import { RefreshControl } from './RefreshControl';

type Props<Item> = Omit<FlashListProps<Item>, 'data' | 'renderItem' | 'keyExtractor' | 'refreshing' | 'onRefresh' | 'ListEmptyComponent' | 'ListFooterComponent'> & {
  ref?: Ref<FlashListRef<Item>>;
  /** Absent until the first answer. Rows that are there stay while the list loads again. */
  data: readonly Item[] | undefined;
  renderItem: (item: Item, index: number) => ReactElement | null;
  keyOf: (item: Item) => string;
  /** What the last request failed with. */
  error: unknown;
  loading: boolean;
  /** Stands in for the rows while there are none yet. */
  whileLoading: ReactElement;
  /** Says that there is nothing. */
  whenEmpty: ReactElement;
  /** Asks again: for who pulls the list down, and for "Try again". */
  refresh: () => Promise<unknown>;
  /** More rows are on their way to the end; see `usePagedList`. */
  loadingMore?: boolean;
  /** The rest of the rows comes by itself; after a failure "Try again" at the end asks for it. */
  isShort?: boolean;
  /** What "Try again" at the end does; by default it asks for more rows. */
  tryAgain?: () => void;
};

/** A slip of the finger is no scrolling yet. */
const SLIP = 20;

function ListStateBase<Item>({ ref, data, renderItem, keyOf, error, loading, whileLoading, whenEmpty, refresh, loadingMore, isShort, onEndReached, tryAgain, ...rest }: Props<Item>) {
  const [pulled, setPulled] = useState(false);
  const [isAtTop, setAtTop] = useState(true);
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current!);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const isNowAtTop = nativeEvent.contentOffset.y < SLIP;
    if (isNowAtTop === isAtTop) return;
    // It would make up for what has come while it kept no place.
    if (!isNowAtTop) list.current?.prepareForLayoutAnimationRender();
    setAtTop(isNowAtTop);
  }

  async function onPull() {
    setPulled(true);
    // Some requests fail by what they answer.
    const failure = await refresh().then(
      (answer) => (answer as { error?: unknown } | undefined)?.error,
      (error) => error,
    );
    // Without rows the failure has the list's place to itself.
    if (failure && data?.length) toastError(failure);
    setPulled(false);
  }

  function instead() {
    if (loading) return whileLoading;
    if (error) return <ListFailure error={error} refresh={refresh} />;
    return whenEmpty;
  }

  function end() {
    if (isShort) return <NextPage loading={!error} error={error} load={() => void refresh().catch(() => undefined)} />;
    return onEndReached ? <NextPage loading={loadingMore} error={error} load={tryAgain ?? onEndReached} /> : null;
  }

  return (
    <FlashList
      showsVerticalScrollIndicator={false}
      // Placeholders lead nowhere.
      scrollEnabled={!loading || Boolean(data?.length)}
      // Half a screen, the list's own measure, is less than a quick flick.
      onEndReachedThreshold={2}
      // Rows that are being read keep their place; whoever is at the top sees what is new there.
      maintainVisibleContentPosition={{ disabled: isAtTop }}
      onScroll={onScroll}
      {...rest}
      ref={list}
      onEndReached={onEndReached}
      data={data}
      renderItem={({ item, index }) => renderItem(item, index)}
      keyExtractor={keyOf}
      refreshControl={<RefreshControl refreshing={pulled} onRefresh={onPull} colors={[Colors.primary]} tintColor={Colors.primary} />}
      contentContainerStyle={[styles.content, rest.contentContainerStyle]}
      ListEmptyComponent={instead()}
      ListFooterComponent={data?.length ? end() : null}
    />
  );
}

/** A list with all that can become of it. Only rows in sight are drawn. */
export const ListState = memo(ListStateBase) as typeof ListStateBase;

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
