/*
 * Shows the avatar and plan on one side, the cart and concierge buttons on the other, and two
 * banners below. It reads the profile and the plan through its own hooks and takes no props, so
 * memo spares it a redraw when Home changes its own state, for example the target of the sheet.
 * New data from its hooks still redraws it.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Press } from '../../components/buttons/Press';
import { CartButton } from '../../components/header/CartButton';
import { ConciergeButton } from '../../components/header/ConciergeButton';
import { MainAvatar } from '../../components/profile/MainAvatar';
import { Plan } from '../../components/profile/Plan';
import { TaviBanner } from '../../components/profile/TaviBanner';
import { VerifyEmailBanner } from '../../components/profile/VerifyEmailBanner';
import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useHomePlan } from '../../services/plans/useCurrentPlan';
import { useIsNarrow } from '../../components/useIsNarrow';

/**
 * Created once outside the component, so the buttons get the same object on every render.
 */
const cart = { eventTag: 'home_shopping_cart', eventDefinition: 'Shopping cart icon in home screen is tapped' };
const concierge = { eventTag: 'home_concierge_button', eventDefinition: 'Concierge button in home screen is tapped' };

/** Who is signed in, with which plan, and the ways to the cart and to the concierge. */
export const HomeHeader = memo(function HomeHeader() {
  const navigation = useNavigation();
  // The whole query result goes to MainAvatar, not the user inside it, and it may still be
  // undefined on the first render.
  const { data } = useFreshQuery(FETCH_USER_DATA_V2, {});
  // What the hook returns besides the plan is spread onto Plan, so a field added there arrives as
  // a prop without a change here. Without a plan, nothing takes its place.
  const { plan, ...kind } = useHomePlan();
  // On a narrow screen the plan gets the width "auto"; otherwise it is fixed at 150.
  const isNarrow = useIsNarrow();
  return (
    <View>
      <View style={styles.bar}>
        <View style={styles.group}>
          <Press aria-label="My profile" onPress={() => navigation.navigate('Profile')}>
            <MainAvatar user={data} fontSize="md" circleSize={10} />
          </Press>
          {plan && <Plan plan={plan} {...kind} containerWidth={isNarrow ? 'auto' : 150} containerMarginTop={0} />}
        </View>
        <View style={styles.group}>
          <CartButton eventAnalytics={cart} />
          <ConciergeButton size="8" eventAnalytics={concierge} />
        </View>
      </View>
      <TaviBanner />
      <VerifyEmailBanner />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 56, paddingHorizontal: space(4) },
  group: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
});
