/*
 * Puts the plans for sale and the bundles already held under two tabs. The route may say which tab
 * is active; each tab's body loads its own data. Closing the screen doesn't go back a step but
 * resets the navigation to the profile on the dashboard.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { MyTab } from '../../../components/lists/MyTab';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { PlanList } from '../list/PlanList';
import type { ConciergeScreens } from '../routes';
import { MyBundles } from './MyBundles';

/**
 * Declared outside the screen, so it stays the same component between renders and PlanList isn't
 * mounted anew each time.
 */
const ListSubscriptions = () => (
  <>
    <View style={styles.texts}>
      <Text role="heading" font="Gilroy-Bold" size="lg">
        {"Healthcare shouldn't break the bank"}
      </Text>
      <Text size="xs" color={greys['gray.500']}>
        Subscribe to our bundled plans to get the best deals and freebies on our products and services
      </Text>
    </View>
    <PlanList />
  </>
);

/**
 * The order counts, as `active` is a number: 0 for the plans, 1 for the bundles.
 */
const tabs = [
  { tabName: 'Subscription', tabBody: ListSubscriptions },
  { tabName: 'My Bundles', tabBody: MyBundles },
];

/** The plans that can be bought, and what the person has bought. */
export function SubscriptionAndPackages() {
  // The first tab is the default, both without params and when they don't name one.
  const { active = 0 } = useRoute<RouteProp<ConciergeScreens, 'SubscriptionPackages'>>().params ?? {};
  // `active` is also the key of MyTab. When the route comes with another number, the tabs are
  // mounted afresh and start from it.
  return (
    <BaseScreen backgroundColor={Colors.white}>
      <ProfileHeader viewProfile={false} onClose={() => resetTo('Dashboard', 'Profile')} style={styles.side} />
      <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.title}>
        {'Subscription & Packages'}
      </Text>
      <View style={styles.tabs}>
        <MyTab key={active} content={tabs} active={active} />
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  side: { paddingHorizontal: space(5) },
  title: { paddingHorizontal: space(5), paddingBottom: space(3) },
  tabs: { flex: 1, paddingHorizontal: space(4) },
  texts: { gap: space(1), paddingHorizontal: space(1), paddingTop: space(4) },
});
