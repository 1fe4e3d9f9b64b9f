/*
 * Lists the packages that the person holds, as cards that may lead to a page. MyBundles takes the
 * bundles and their loading state from useBundles and chooses between loader, failure, an empty
 * notice and the list; PackageBadge draws one bundle. The concierge's package is told by its name,
 * and that decides its picture, its title and whether it can be pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConciergeIcon, InfoLogo } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Text } from '../../../components/Text';
import { formatDate } from '../../../utils/dates';
import { ImageBadge } from '../concierge/ImageBadge';
import type { Bundle } from '../../../graphql/BundleQueries';
import { SubscriptionListLoader } from '../list/SubscriptionListLoader';
import { CONCIERGE, useBundles } from './useBundles';

/**
 * Shown in place of the concierge bundle's own name, and also accepted as a name when the card
 * decides whether it opens.
 */
const TITLE = 'Concierge 30-days';

/** A package that the person holds. Only the concierge's has a page of its own. */
function PackageBadge({ name, expiryDate }: Bundle) {
  const navigation = useNavigation();
  // Just the name in CONCIERGE brings the concierge's icon and the title on the badge. A bundle
  // that is named like TITLE opens the same page, but has the other logo and an empty badge title.
  const isConcierge = name === CONCIERGE;
  // Undefined for other packages, and the same value then disables the press, so the two can't
  // disagree.
  const open = isConcierge || name === TITLE ? () => navigation.navigate('ConciergeNav', { screen: 'ConciergeAvailInfo' }) : undefined;
  return (
    <Press onPress={open} disabled={!open} style={styles.card}>
      <LinearGradient colors={['#4996FE', '#CFE4FF']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.band}>
        <ImageBadge img={isConcierge ? ConciergeIcon : InfoLogo} bgTitle={Colors.primary} titleColor={Colors.white} title={isConcierge ? TITLE : ''} />
      </LinearGradient>
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="lg">
          {isConcierge ? TITLE : name}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          Unlimited 30 days access to Concierge Chat
        </Text>
        {expiryDate && (
          <Text font="Gilroy-SemiBold" size="xs" color={Colors.textWarning}>
            Active until: {formatDate(expiryDate, 'MMM D, YYYY')}
          </Text>
        )}
      </View>
    </Press>
  );
}

/** What the person has bought once and still holds. */
export function MyBundles() {
  // Bundles already on hand are shown even while a reload runs or after it failed. Loading is
  // looked at before the error, so a retry from an empty list shows the loader again, provided
  // that `loading` is set during it.
  const { bundles, loading, error, refresh } = useBundles();
  if (bundles.length === 0) {
    if (loading) return <SubscriptionListLoader />;
    if (error) return <ListFailure error={error} refresh={refresh} />;
    return (
      <View style={styles.none}>
        <Text font="Gilroy-Bold" size="xl" color="#828BA6">
          No Bundles
        </Text>
        <Text color="#828BA6">Your add-ons will appear here</Text>
      </View>
    );
  }
  // The position serves as the key, so two bundles with equal fields still get different keys.
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {bundles.map((bundle, index) => (
        <PackageBadge key={index} {...bundle} />
      ))}
    </ScrollView>
  );
}

/**
 * The band rounds its own top corners to the card's radius, since the card doesn't clip it. `none`
 * fills the height to bring its two lines to the middle.
 */
const styles = StyleSheet.create({
  list: { gap: space(4), paddingHorizontal: space(1), paddingVertical: space(5) },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(1) },
  card: { borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  band: { alignItems: 'center', justifyContent: 'center', height: 140, borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  texts: { gap: space(1), padding: space(4) },
});
