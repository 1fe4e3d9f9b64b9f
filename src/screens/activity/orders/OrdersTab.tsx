/*
 * Lists the ongoing orders and keeps them current between queries. The query gives the base list,
 * events from PharmaOrderUpdates gather in news, and withNews lays them over the list at each
 * render. News belongs to one answer and is ignored once another arrives. The customer id comes
 * from the profile query, and until it is known the event hook gets no variables.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { vlrBag } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ListMessage } from '../../../components/lists/ListMessage';
import { ListState } from '../../../components/lists/ListState';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { Text } from '../../../components/Text';
import { useOnReturn } from '../../../components/useOnReturn';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { PharmaOrderList, PharmaOrderUpdates } from '../../../graphql/OrderListQueries';
import { useEvents } from '../../../services/live/useEvents';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { mapOrders, type OrderRow, withNews } from '../../../services/orders/orderStatus';
import { ActiveOrderItem } from './ActiveOrderItem';

/**
 * Kept outside the component so that each render passes the same object. It asks for page 1 with a
 * limit of 100, and no further page is requested here.
 */
const variables = { page: 1, limit: 100, status: 'ongoing_orders' } as const;

/** The medicines that are still on their way. */
export function OrdersTab() {
  const navigation = useNavigation();
  const { data: profile } = useFreshQuery(FETCH_USER_DATA_V2, {});
  const customerId = profile?.fetchUserDataV2?.externalClientId;
  // With no-cache Apollo does not store the answer, so cache writes by other queries leave data
  // alone; the comparisons with since below rely on its identity.
  const { data, loading, error, refetch, askAgain } = useFreshQuery(PharmaOrderList, { variables, fetchPolicy: 'no-cache' });
  // What has happened since that answer: whoever looks on sees an order arrive before the backend lists it no more.
  const [news, setNews] = useState<{ since?: typeof data; rows: OrderRow[] }>({ rows: [] });
  // Without a customer a backend might tell of everybody's orders.
  useEvents(PharmaOrderUpdates, customerId ? { customerId } : undefined, ({ pharmaOrderUpdates }) => {
    const told = pharmaOrderUpdates ? mapOrders(pharmaOrderUpdates) : [];
    // Rows gathered under the same answer are kept and extended, older ones are thrown away: [A]
    // plus B gives [A, B], but after a refetch has brought new data it gives [B].
    setNews(({ since, rows }) => ({ since: data, rows: since === data ? [...rows, ...told] : told }));
  });
  useOnReturn(() => void askAgain());
  const listed = data?.pharmaOrderList?.docs?.flatMap(mapOrders);
  // The rows are applied in order of arrival, so a later event for an order is laid over an
  // earlier one. Before the first answer listed is undefined and stays so whatever news holds.
  const orders = listed && news.since === data ? news.rows.reduce(withNews, listed) : listed;

  return (
    <ListState
      data={orders}
      keyOf={({ orderId }) => orderId}
      renderItem={(order) => <ActiveOrderItem data={order} />}
      ListHeaderComponent={
        orders?.length ? (
          <Text role="heading" font="Gilroy-Bold" size="md">
            Active orders
          </Text>
        ) : null
      }
      loading={loading}
      error={error}
      refresh={refetch}
      whileLoading={<ShimmerLoading type="list" />}
      whenEmpty={
        <ListMessage
          picture={vlrBag}
          title="No active order"
          text="Medicines that you order show here until they reach you."
          action={{ label: 'Buy medicines', onPress: () => navigation.navigate('Pharmacy') }}
        />
      }
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: space(5), paddingBottom: space(8) } });
