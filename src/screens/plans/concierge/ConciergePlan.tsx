/*
 * Describes the plan, its price and its conditions ahead of the checkout, inside the shared
 * PackagePage. The price and the thirty days are fixed texts here, while the checkout asks the
 * server for the amount. The button only passes the plan's id on, so no payment starts on this
 * page.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import { ConciergeCard } from './ConciergeCard';
import { Check, PackagePage } from './PackagePage';
import { useLandingEvent } from './useLandingEvent';

/**
 * Each note is also its own React key, so no two may be equal. The ₱200 and the 30 days stand here
 * and again in the price row below, so a change has to be made in both places.
 */
const notes = [
  'Operating Hours: 7AM - 11PM, Mon-Sun',
  'Serviceable areas: At- home healthcare services are available within Metro Manila and surrounding cities only',
  'The Subscription is non-cancellable and non-transferrable.',
  'This service is not for medical emergencies',
  'The Concierge team will be requesting for your personal information and accessing relevant medical records for your appointment',
  'By subscribing to Concierge, you agree to the terms and conditions:',
  'One-time payment of ₱200 for unli Concierge chat for 30 days',
  'Non-cancellable and non-transferrable',
];

/** What the concierge's plan is, and what it costs. */
export function ConciergePlan() {
  const navigation = useNavigation();
  useLandingEvent('concierge_details_page');
  // The checkout puts this id into its price query and into the payment. If the route brought
  // none, it would fall back to the CONCIERGE constant.
  const goOn = () => navigation.navigate('ConciergeNav', { screen: 'ConciergeCheckout', params: { planId: 'CONCIERGE_PLAN_30' } });
  return (
    <PackagePage title="Concierge Service" helpPage="Get Help Concierge Plan Info  Screen" button={{ title: 'Sign-up Now!', onPress: goOn }}>
      <ConciergeCard />
      <View style={styles.price}>
        <Text font="Gilroy-Bold" size="2xl">
          ₱200.00
        </Text>
        <Text font="Gilroy-SemiBold" color={Colors.textWarning}>
          Valid for 30 days
        </Text>
      </View>
      <Text role="heading" font="Gilroy-Bold" size="xl">
        Concierge 30-days
      </Text>
      <Text color={Colors.secondaryBlack}>
        Chat with our Concierge team to book home doctor visits, home lab tests, medicine delivery, and other home care services!
      </Text>
      <Check>Unlimited 30 days access to Concierge Chat</Check>
      <Text role="heading" font="Gilroy-Bold" size="xs">
        IMPORTANT TO NOTE
      </Text>
      <View style={styles.notes}>
        {notes.map((note) => (
          <Text key={note} size="xs" color={Colors.secondaryBlack}>
            • {note}
          </Text>
        ))}
      </View>
    </PackagePage>
  );
}

/**
 * With wrapping on, the validity drops below the price when large type or a narrow screen leaves
 * no room for both; on one line the column gap keeps them apart.
 */
const styles = StyleSheet.create({
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: space(2) },
  notes: { gap: space(2) },
});
