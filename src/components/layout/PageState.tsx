import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Refused } from '../../services/failure';
import { ListFailure } from '../lists/ListFailure';
import { ShimmerLoading } from '../lists/ShimmerLoading';

type Props<Thing> = {
  /** What the page shows. Once it is there it stays, also while it is asked for again. */
  of: Thing | null | undefined;
  loading: boolean;
  /** What the last request failed with. */
  error: unknown;
  refetch: () => Promise<unknown>;
  whileLoading?: ReactNode;
  /** Says what could not be read, where the reason alone doesn't. */
  failed?: string;
  /** Says that the backend has no such thing, or none any more. */
  gone?: string | ReactNode;
  children: ReactNode | ((thing: Thing) => ReactNode);
};

/** A page that shows one thing, with all that can become of it. */
export function PageState<Thing>({ of: thing, loading, error, refetch, whileLoading = waiting, failed, gone, children }: Props<Thing>) {
  if (thing != null) return typeof children === 'function' ? children(thing) : children;
  if (loading) return whileLoading;
  if (error || !gone || typeof gone === 'string') return <ListFailure title={failed} error={error ?? new Refused(gone as string | undefined)} refresh={refetch} />;
  return gone;
}

const styles = StyleSheet.create({ waiting: { padding: space(5) } });

const waiting = (
  <View style={styles.waiting}>
    <ShimmerLoading type="list" />
  </View>
);
