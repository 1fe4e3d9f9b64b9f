/*
 * Shows a row of slides on Home that leads to two subscription plans and to the concierge. The
 * plan list is asked for from the network, and the first and third slides look up their plan in it
 * by name. The concierge slide doesn't depend on that list: on a press it finds out whether the
 * person holds such a plan and picks the screen by that. Each press is logged under the number of
 * its slide.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { forYouConcierge, forYouEssential, forYouVeloraPlus } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { useAction } from '../../../components/useAction';
import { SubscriptionPlanListQuery } from '../../../graphql/AccountQueries';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { useUntilKnown } from '../../../services/live/useUntilKnown';
import { holdsConciergePlan } from '../../../components/support/useConciergeNavigation';
import { SectionTitle } from '../banners/SectionTitle';

/** A slide's part of the window's width. */
const PART = 0.88;
/**
 * Used for the placeholder and the picture alike, so that the row doesn't jump when the list
 * arrives.
 */
const HEIGHT = 200;

type SlideProps = { picture: number; label: string; loading?: boolean; onPress: () => void };

function Slide({ picture, label, loading = false, onPress }: SlideProps) {
  // Read above the early return, because hooks must run in the same order on every render. A
  // window 400 wide gives a slide of 352.
  const width = useWindowDimensions().width * PART;
  if (loading) return <Shimmer width={width} height={HEIGHT} radius={17} />;
  return (
    <Press onPress={onPress} aria-label={label} style={styles.slide}>
      <Picture source={picture} width={width} height={HEIGHT} />
    </Press>
  );
}

/** Plans to make a habit of. Those that aren't sold take no room. */
export const WhatNew = memo(function WhatNew() {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const request = useFreshQuery(SubscriptionPlanListQuery, { fetchPolicy: 'network-only' });
  useUntilKnown(request);
  const { data, loading } = request;
  const plans = data?.subscriptionPlanList?.data ?? [];
  // The name has to be given in lower case, since just the plan's own name is lowered. A part is
  // enough: "veloraplus" finds a plan called "VeloraPlus Yearly". The first match wins, and a plan
  // without a name is passed over.
  const planCalled = (name: string) => plans.find((plan) => plan.name?.toLowerCase().includes(name));

  const concierge = useAction(async () => {
    // A check that fails counts as not holding the plan, so the person still gets to Availment
    // instead of nowhere.
    const holds = await holdsConciergePlan().catch(() => false);
    return () =>
      holds
        ? navigation.navigate('ConciergeNav', { screen: 'ConciergeAvailInfo', params: { onClose: navigation.goBack } })
        : navigation.navigate('ConciergeNav', { screen: 'Availment' });
  });

  // The number becomes part of the event's name, such as home_for_you_banner3. It belongs to the
  // slide and stays the same when another slide is hidden.
  const banner = (number: number) => void logEventWithUserDetails(`home_for_you_banner${number}`, `For you banner ${number} in home screen tapped`);
  function planSlide(number: number, name: string, label: string, picture: number) {
    const plan = planCalled(name);
    // While the list loads, the slide stays as a placeholder; once loading has ended without the
    // plan, null takes it out of the row along with its gap.
    if (!plan && !loading) return null;
    const open = () => {
      banner(number);
      if (plan) navigation.navigate('SubscriptionsTypeInfo', { data: plan });
    };
    return <Slide picture={picture} label={label} loading={loading} onPress={open} />;
  }

  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <SectionTitle title="For You" about="Make your healthy lifestyle a habit" color={greys['warmGray.500']} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} snapToInterval={width * PART + GAP} decelerationRate="fast" contentContainerStyle={styles.slides}>
        {planSlide(1, 'veloraplus', 'VeloraPlus', forYouVeloraPlus)}
        <Slide
          picture={forYouConcierge}
          label="Concierge"
          onPress={() => {
            banner(2);
            void concierge.run();
          }}
        />
        {planSlide(3, 'essential 399', 'Essential 399', forYouEssential)}
      </ScrollView>
    </View>
  );
});

/**
 * Used both between the slides and in snapToInterval, which must agree. In a window 400 wide the
 * interval is 352 + 8 = 360, so the row rests at 0, 360 and so on; with another gap here than
 * there, the slides would drift further off at each step.
 */
const GAP = 8;

const styles = StyleSheet.create({
  section: { gap: space(4) },
  title: { paddingHorizontal: space(4) },
  slides: { gap: GAP, paddingHorizontal: space(4) },
  slide: { borderRadius: radii.card, overflow: 'hidden' },
});
