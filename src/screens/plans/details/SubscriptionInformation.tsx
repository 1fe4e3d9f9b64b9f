/*
 * Shows one plan in full and starts its purchase. The plan arrives whole in the route's params, so
 * nothing is loaded here; planPrice and its sibling helpers turn it into prices, perks and
 * notices. The button at the foot calls subscribe from useSubscribe, which either moves on to
 * another screen or sets `notice`, and that value opens one of the three dialogs at the end.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, radii, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { benefitsOf, billingPeriod, discountBanner, lockInNotice, per, planPrice, vouchersOf } from '../../../services/plans/planPrice';
import { address } from '../../../services/settings';
import { PlanArt } from '../parts/PlanArt';
import { DicountedCard } from './DicountedCard';
import { DiscountModal, SameSubscriptionToSubscribeModal, UpgradeDownGrade } from './notices';
import { CircleGreen, PlanText } from './PlanTexts';
import { useSubscribe } from './useSubscribe';

/** Everything about a plan, before one buys it. */
export function SubscriptionInformation() {
  const navigation = useNavigation();
  const { data: plan } = useParams('SubscriptionsTypeInfo');
  // `notice` holds one value at a time, so at most one dialog is open. `current` is the plan held
  // now and matters to the 'change' dialog; `accept` goes on to the checkout from the 'first' one.
  const { subscribe, busy, notice, current, accept, close } = useSubscribe(plan);
  // A plan may come without a name. The empty string keeps the header, the picture and the event
  // key below working on a string.
  const name = plan.name ?? '';
  const { price, recurring, isDiscounted } = planPrice(plan);
  // The period for the sentence at the foot, where it directly follows an amount. It is built from
  // the plan's recurring period, while the price card takes its own from pricedPeriod.
  const period = per(billingPeriod(plan.recurringPeriod), '/ ');
  const lockIn = lockInNotice(plan);
  // Runs once when the screen opens and again if the name changes, not on each render. Whitespace
  // is taken out of the key alone: "Family Plus" gives subscription_purchase_details_FamilyPlus,
  // and the description keeps "Family Plus".
  useEffect(() => {
    logEventWithDefaultKey(`subscription_purchase_details_${name.replace(/\s/g, '')}`, `Subscription details viewed before purchase of ${name}`);
  }, [name]);

  const showTerms = () => navigation.navigate('WebView', { uri: `${address('WEBSITE_URL')}/content/terms-and-conditions-vlr` });

  // Decides where the terms go. A window 667 high is short, so they join the end of the page's
  // scroller; at 700 or more they stay in the foot, in a small scroller of their own. Turning the
  // device can move them, as the hook follows the window's size.
  const isShort = useWindowDimensions().height < 700;
  // Built once and placed under `isShort` or `!isShort`, so the terms show in exactly one of the
  // two places.
  const terms = (
    <View>
      <Text font="Gilroy-Bold" size="xs" color={greys['gray.500']}>
        Terms & Conditions
      </Text>
      <PlanText text={plan.description} />
    </View>
  );

  // A benefit's count is put before its name just when it is above zero: 3 and "Consultations"
  // give "3 Consultations", 0 gives "Consultations". In the foot, the charge sentence is left out
  // if there is no price, and the sentence on the 2nd charge needs a discount.
  return (
    <BaseScreen backgroundColor={Colors.white}>
      <ProfileHeader title={name} viewProfile={false} style={styles.header} />
      {/* There is nothing in it that a keyboard could reach. */}
      <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <PlanArt name={name} height={177} />
        {isDiscounted && (
          <Text font="Gilroy-Bold" color={Colors.textWarning} align="center" style={styles.banner}>
            {discountBanner(plan)}
          </Text>
        )}
        <DicountedCard data={plan} />
        <Text role="heading" font="Gilroy-Bold" size="xl">
          {name}
        </Text>
        <PlanText text={plan.tagline} bold />
        <Text role="heading" font="Gilroy-Bold" size="lg" style={styles.perks}>
          Subscription Perks
        </Text>
        {benefitsOf(plan).map((benefit) => (
          <CircleGreen key={benefit.id} title={benefit.count > 0 ? `${benefit.count} ${benefit.name}` : benefit.name} />
        ))}
        {vouchersOf(plan).map(({ id, title }) => (
          <CircleGreen key={id} title={title} />
        ))}
        {lockIn && (
          <Text font="Gilroy-Bold" size="xs" color={greys['gray.500']}>
            {lockIn}
          </Text>
        )}
        {isShort && terms}
      </ScrollView>
      <PageFoot line>
        <Text font="Gilroy-Bold" size={11} color={greys['gray.500']}>
          By subscribing to this offer, you agree to the{' '}
          <Text role="link" font="Gilroy-Bold" size={11} color={Colors.primary} onPress={showTerms}>
            Velora Terms
          </Text>
          {price !== undefined && ` and authorize a charge of ₱ ${price}${period} to be billed automatically to any active card.`}
          {isDiscounted && ` From the 2nd charge on, it is ₱ ${recurring}${period}.`}
        </Text>
        {!isShort && <ScrollView style={styles.terms}>{terms}</ScrollView>}
        <NextButton title="Subscribe now!" onPress={subscribe} busy={busy} />
      </PageFoot>
      <SameSubscriptionToSubscribeModal open={notice === 'same'} onClose={close} />
      <UpgradeDownGrade visible={notice === 'change'} close={close} plan={current} newPlan={plan} />
      <DiscountModal plan={plan} open={notice === 'first'} cancel={close} next={accept} />
    </BaseScreen>
  );
}

/**
 * The terms in the foot may grow to 160 and no further, which leaves the rest of the height to the
 * page above. The banner clips its background to the rounded corners.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(4), paddingHorizontal: space(5), paddingTop: space(2), paddingBottom: space(6) },
  banner: { padding: space(3), borderRadius: radii.card, overflow: 'hidden', backgroundColor: Colors.textWarningBox },
  perks: { marginTop: space(2) },
  // Longer ones scroll.
  terms: { flexGrow: 0, maxHeight: 160 },
});
