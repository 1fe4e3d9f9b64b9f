/*
 * Loads the plans and shows them as a scrolling list of cards. The query answers from the cache
 * first and asks the backend as well, so the loader and the failure are kept for the case that
 * there is nothing to show.
 */
import { FlatList, StyleSheet } from 'react-native';

import { greys, space } from '../../../assets/tokens';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Text } from '../../../components/Text';
import { SubscriptionPlanListQuery } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { PlanCard } from './PlanCard';
import { SubscriptionListLoader } from './SubscriptionListLoader';

/** Every plan that can be bought, in the backend's order. */
export function PlanList() {
  const { data, loading, error, refetch } = useFreshQuery(SubscriptionPlanListQuery, { fetchPolicy: 'cache-and-network' });
  // Missing data and an empty answer both become an empty array.
  const plans = data?.subscriptionPlanList?.data ?? [];
  // Plans already on hand stay visible during a reload or after a failed one. An empty list that
  // is neither loading nor failed falls through to "Coming soon!".
  if (plans.length === 0) {
    if (loading) return <SubscriptionListLoader />;
    if (error) return <ListFailure error={error} refresh={refetch} />;
  }
  return (
    <FlatList
      data={plans}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <PlanCard {...item} />}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      ListEmptyComponent={
        <Text font="Gilroy-Bold" size="2xl" color={greys['gray.400']} align="center" style={styles.none}>
          Coming soon!
        </Text>
      }
    />
  );
}

const styles = StyleSheet.create({
  // The cards' shadows need room at their sides.
  list: { gap: space(4), paddingHorizontal: space(1), paddingVertical: space(5) },
  none: { marginTop: space(20) },
});
