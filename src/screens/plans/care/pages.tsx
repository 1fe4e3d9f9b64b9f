/*
 * Shows the package before and after sign-up, and a separate list of bundles. The offer and the
 * info page are built from the same page frame, card and perks, and differ in their texts and in
 * where their button leads. Signing up passes no checkout: it opens the info page and then the
 * success page. All content is fixed, so nothing is loaded and no state is kept.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { bundles } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { PackagePage } from '../concierge/PackagePage';
import { CareCard, CarePerks } from './CareCard';

/**
 * Both package pages give this name to their help, so a question from either arrives under the
 * same page.
 */
const HELP_PAGE = 'Get Help VeloraCare Plan Info Screen';

/** Offers the package. It isn't sold yet: nothing is charged. */
export function VeloraCarePlan() {
  const navigation = useNavigation();
  // The order counts: the success page is asked for last, so that it is the one the user ends on.
  function signUp() {
    navigation.navigate('VeloraCare', { screen: 'VeloraCareAvailInfo' });
    navigation.navigate('VeloraCare', { screen: 'VeloraCareTransactionSuccess' });
  }
  return (
    <PackagePage title="VeloraCare" helpPage={HELP_PAGE} button={{ title: 'Sign-up now!', onPress: signUp }}>
      <CareCard />
      <View style={styles.price}>
        <Text font="Gilroy-Bold" size="2xl">
          ₱2,999.00<Text size="xs">/Package</Text>
        </Text>
        <Text font="Gilroy-SemiBold" color={Colors.textWarning}>
          Valid for 7 days
        </Text>
      </View>
      <Text role="heading" font="Gilroy-Bold" size="xl">
        VeloraCare
      </Text>
      <Text color={Colors.secondaryBlack}>Get access to prioritized daily consultations with a General Physician for 7 days</Text>
      <CarePerks />
    </PackagePage>
  );
}

export function VeloraCareAvailInfo() {
  const navigation = useNavigation();
  // The header's back and the button share this target, so neither returns to the success page
  // that may have come before. The params open the packages with their entry 1 active.
  const goToBundles = () => navigation.navigate('ConciergeNav', { screen: 'SubscriptionPackages', params: { active: 1 } });
  return (
    <PackagePage title="VeloraCare" helpPage={HELP_PAGE} onBack={goToBundles} button={{ title: 'Go back to home page', onPress: goToBundles }}>
      <CareCard />
      <Text font="Gilroy-SemiBold" color={Colors.textWarning}>
        Expiry date: June 24, 2022
      </Text>
      <Text role="heading" font="Gilroy-Bold" size="lg">
        What’s in Your Plan
      </Text>
      <CarePerks />
    </PackagePage>
  );
}

export function ExploreBundleList() {
  // The hook renders again when the window changes, so the pictures keep the full width after a
  // turn of the phone, while their height stays 170.
  const { width } = useWindowDimensions();
  return (
    <BaseScreen backgroundColor={Colors.white}>
      <ProfileHeader viewProfile={false} style={styles.header} />
      <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.header}>
        Explore Bundles
      </Text>
      <View style={styles.bundles}>
        {[0, 1, 2].map((item) => (
          <Picture key={item} source={bundles} width={width} height={170} />
        ))}
      </View>
    </BaseScreen>
  );
}

/**
 * The wrap lets the validity drop below the price on a narrow screen or with large type, instead
 * of squeezing both into one line.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  bundles: { gap: space(4), paddingTop: space(4) },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: space(2) },
});
