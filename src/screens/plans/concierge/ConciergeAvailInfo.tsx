/*
 * Shows a holder of the concierge's plan its expiry date and what it includes, with a button that
 * calls conciergeNavigate. The date is looked up in the bundles by the plan's name, and the way
 * back comes from the route's params if they bring one.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { useConciergeNavigation } from '../../../components/support/useConciergeNavigation';
import { Text } from '../../../components/Text';
import { formatDate } from '../../../utils/dates';
import { CONCIERGE, useBundles } from '../packages/useBundles';
import type { ConciergeScreens } from '../routes';
import { ConciergeCard } from './ConciergeCard';
import { Check, PackagePage } from './PackagePage';

/** What a holder of the concierge's plan has, and until when. */
export function ConciergeAvailInfo() {
  const navigation = useNavigation();
  const { onClose } = useRoute<RouteProp<ConciergeScreens, 'ConciergeAvailInfo'>>().params ?? {};
  const { conciergeNavigate } = useConciergeNavigation();
  // Undefined while the list has no such bundle or the bundle has no date. The text below then
  // holds a single space, so its line keeps its height when the date arrives.
  const expiry = useBundles().bundles.find(({ name }) => name === CONCIERGE)?.expiryDate;
  // A caller may bring its own onClose. showPlan resets to this page without params, so from there
  // the back button opens SubscriptionPackages.
  const goBack = onClose ?? (() => navigation.navigate('ConciergeNav', { screen: 'SubscriptionPackages', params: { active: 1 } }));
  return (
    <PackagePage
      title="Concierge 30-days"
      helpPage="Concierge Availment Plan Info Screen"
      onBack={goBack}
      button={{ title: 'Talk to concierge now', onPress: conciergeNavigate }}
    >
      <ConciergeCard />
      <Text font="Gilroy-SemiBold" color={Colors.textWarning}>
        {expiry ? `Expiry date: ${formatDate(expiry, 'MMM D, YYYY')}` : ' '}
      </Text>
      <Text role="heading" font="Gilroy-Bold" size="lg">
        What’s in Your Plan
      </Text>
      <Check>Unlimited 30 days access to Concierge Chat</Check>
      <Check>No lock-in period</Check>
    </PackagePage>
  );
}
