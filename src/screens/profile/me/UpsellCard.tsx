/*
 * Shows the offer of a VeloraPlus plan and looks up the plan itself only when the card is pressed.
 * A plan that is found opens its details; if none is found, a toast says so and the card goes
 * away. Both outcomes are returned to useAction as functions rather than carried out within the
 * query step.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { upsell } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { showToast } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { SubscriptionPlanListQuery } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';

/** Offers a plan to somebody who holds none. */
export function UpsellCard() {
  const navigation = useNavigation();
  // Kept in this component only, so a card that was hidden is back when it is mounted anew.
  const [isShown, setIsShown] = useState(true);
  const { run } = useAction(async () => {
    // Goes past the cache, so the plan handed to the next screen is as the backend has it now. If
    // the query throws, neither function below is returned and the card stays.
    const { data } = await client.query({ query: SubscriptionPlanListQuery, fetchPolicy: 'network-only' });
    // Case doesn't matter, and part of the name is enough: 'VeloraPlus Yearly' matches. A plan
    // without a name is passed over, and the first match in the backend's order is taken.
    const plan = data?.subscriptionPlanList?.data?.find(({ name }) => name?.toLowerCase().includes('veloraplus'));
    if (plan) return () => navigation.navigate('SubscriptionsTypeInfo', { data: plan });
    // Reached for a missing list as well as for a list without a match, since both leave plan
    // undefined.
    return () => {
      showToast('No VeloraPlus Subscription found', { closeOthers: true });
      setIsShown(false);
    };
  });

  // This return must stay below the hooks, which React needs to run in the same order at each
  // render.
  if (!isShown) return null;
  return (
    <Press onPress={run} style={styles.card}>
      <View style={styles.disc} />
      <View style={styles.picture}>
        <Picture source={upsell} width={120} height={170} />
      </View>
      <View style={styles.texts}>
        <LinearGradient colors={['#6EE2F5', '#6454F0']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.badge}>
          <Text font="Gilroy-MediumItalic" size="xs" color={Colors.white}>
            Velora
            <Text font="Gilroy-Bold" size="xs" color={Colors.white}>
              PLUS
            </Text>
          </Text>
        </LinearGradient>
        <Text font="Gilroy-Bold" size="xl">
          VeloraPlus Subscription
        </Text>
        <Text size="xs" color={Colors.black}>
          Get unlimited chat consults and 1 free shipping credit
        </Text>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { width: '95%', minHeight: 160, marginBottom: space(3), alignSelf: 'center', padding: space(4), borderRadius: radii.panel, overflow: 'hidden', backgroundColor: '#FCEFC3', boxShadow: shadows.raised },
  disc: { position: 'absolute', right: -90, top: -60, width: 300, height: 300, borderRadius: 150, backgroundColor: Colors.white, opacity: 0.4 },
  picture: { position: 'absolute', right: 0, bottom: -10 },
  texts: { gap: space(2), width: '64%' },
  badge: { alignSelf: 'flex-start', paddingHorizontal: space(3), paddingVertical: 3, borderWidth: 1, borderColor: Colors.white, borderRadius: 100 },
});
