/*
 * Loads the past orders in one request and hands them to ListState, which gets the loading, failed
 * and empty cases along with the rows. Each order document passes through mapPastOrders and
 * flatMap, so one document can become several rows or none.
 */
import { StyleSheet } from 'react-native';

import { vlrBag } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ListMessage } from '../../../components/lists/ListMessage';
import { ListState } from '../../../components/lists/ListState';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { PastOrderList } from '../graphql/HistoryQueries';
import { mapPastOrders, TransactionHistoryItem } from './TransactionHistoryItem';

/**
 * Kept outside the component, so each render passes the same object. One page of 100 is all that
 * is asked for.
 */
const variables = { page: 1, limit: 100, status: 'past_orders' } as const;

/** The medicines that have reached the person, or never will. */
export function OrdersHistoryTab() {
  // With "no-cache" the answer is neither taken from Apollo's cache nor written to it, so each
  // mount asks the backend.
  const { data, loading, error, refetch } = useFreshQuery(PastOrderList, { variables, fetchPolicy: 'no-cache' });
  return (
    <ListState
      data={data?.pharmaOrderList?.docs?.flatMap(mapPastOrders)}
      keyOf={({ orderId }) => orderId}
      renderItem={(order) => <TransactionHistoryItem data={order} />}
      loading={loading}
      error={error}
      refresh={refetch}
      whileLoading={<ShimmerLoading type="list" />}
      whenEmpty={<ListMessage picture={vlrBag} title="No active order" text="Your orders show here once they have reached you." />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: space(5), paddingBottom: space(5) } });
