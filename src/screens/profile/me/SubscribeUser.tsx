/*
 * Asks for the person's plans and shows either cards to swipe through or the offer of a plan. The
 * answer is judged in a fixed order: loading, failure, no running plan, then the cards. The offer
 * must come after the failure, or somebody whose plans couldn't be read would be offered one.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ListFailure } from '../../../components/lists/ListFailure';
import { SubscriptionCard } from '../../../components/plans/SubscriptionCard';
import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { useUntilKnown } from '../../../services/live/useUntilKnown';
import { expiresText, isRunning, isSuspended } from '../../../services/plans/billDue';
import { UpsellCard } from './UpsellCard';

const HEIGHT = 160;
/** Of several cards the next one peeps in. */
const PART = 0.94;

/** The plans that the person holds, the newest first; or the offer of one. */
export function SubscribeUser() {
  const navigation = useNavigation();
  // The width is 0 until the first layout reports the real one, and the cards take theirs from it.
  const [width, setWidth] = useState(0);
  const { data, loading, partError, refetch, askUnseen } = useFreshQuery(SubscriptionPlansCurrent, {
    variables: { filter: 'OPT_IN' },
    fetchPolicy: 'network-only',
    errorPolicy: 'all',
  });
  // With errorPolicy 'all' a list and an error can arrive together; the list then wins and is
  // shown.
  const answer = data?.subscriptionPlansCurrent;
  // No list beside an error: nobody knows whether there is a plan.
  const error = answer ? undefined : partError;
  // The badge above comes back by itself, too.
  useUntilKnown({ error, askUnseen });
  if (loading) return <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" style={styles.waiting} />;
  if (error) return <ListFailure error={error} refresh={refetch} />;
  // The filter makes a new array, so reversing it leaves the query's own data as it was.
  const plans = (answer ?? []).filter(isRunning).reverse();
  if (plans.length === 0) return <UpsellCard />;
  // Two or more cards at a width of 360 are 338.4 wide each, which leaves 21.6 for the next one.
  // The scroll snaps by the same value; a single card fills the row.
  const page = plans.length > 1 ? width * PART : width;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.pager}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} snapToInterval={page} decelerationRate="fast">
        {plans.map((plan) => (
          <View key={plan.id} style={{ width: page }}>
            <SubscriptionCard
              currentPlan={plan}
              expires={isSuspended(plan) ? 'Suspended' : expiresText(plan, 'MMMM D, YYYY')}
              onPress={() => navigation.navigate('MySubscription', { currentPlan: plan })}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { height: HEIGHT, marginBottom: space(2) },
  waiting: { height: HEIGHT },
});
