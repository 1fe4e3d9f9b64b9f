/*
 * Replaces the usual plan tab when the subscription is suspended: the card is marked as such, and
 * a message leads to the person's cards. The charge sentence is joined to the text without a space
 * because chargeText brings its own, or gives an empty string when the price is unknown.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';

import { space } from '../../../assets/tokens';
import { ListMessage } from '../../../components/lists/ListMessage';
import { SubscriptionCard } from '../../../components/plans/SubscriptionCard';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { chargeText } from './charge';

/** A plan that no card paid for has neither credits nor a next bill. It goes on once a card pays. */
export function SuspendedPlan({ currentPlan }: { currentPlan: HeldPlan }) {
  // Only the way to the cards is offered here; paying and lifting the suspension happen elsewhere.
  const navigation = useNavigation();
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingTop: space(3) }}>
      <SubscriptionCard currentPlan={currentPlan} height={177} expires="Suspended" />
      <ListMessage
        title="Subscription suspended"
        text={`Your subscription has been suspended due to multiple payment failures. To go on with it, please add a card that can pay for it.${chargeText(currentPlan)}`}
        action={{ label: 'Go to my cards', onPress: () => navigation.navigate('PaymentLink') }}
      />
    </ScrollView>
  );
}
