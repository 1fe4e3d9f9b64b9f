/*
 * Lists the first four medicine categories and checks the delivery place before a tap may lead on.
 * A category and See All take the same path: log the tap, then let run await delivery.check(),
 * which ends either in the navigation or in a notice that opens the popup. From the popup people
 * go to their addresses or just close it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { newBadge } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { Press } from '../../components/buttons/Press';
import { DeliveryPopup } from '../../components/overlays/DeliveryPopup';
import { CategoryItems } from '../../components/pharmacy/CategoryItems';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';
import { useAction } from '../../components/useAction';
import { useOnReturn } from '../../components/useOnReturn';
import { type MedicineCategory, PHARMACY_CATEGORIES } from '../../graphql/CategoryQueries';
import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import type { useDefaultLocation } from '../../services/useDefaultLocation';
import { lineSlop } from '../../utils/hitSlop';

/**
 * Kept outside the component so that the variables are the same object on every render. The limit
 * matches count={4} on CategoryItems, so change the two together.
 */
const FIRST = { page: 1, limit: 4 };

/** The first medicine categories, for whom medicines can reach. */
export function PharmacyAtHome({ delivery }: { delivery: ReturnType<typeof useDefaultLocation> }) {
  const navigation = useNavigation();
  // With "no-cache", Apollo Client neither reads this answer from its cache nor writes it there.
  const { data, error, refetch, askAgain } = useFreshQuery(PHARMACY_CATEGORIES, { variables: FIRST, fetchPolicy: 'no-cache' });
  useOnReturn(() => void askAgain());
  // Stays undefined while there is no data but becomes an empty list when the answer holds no
  // docs, which keeps "not known yet" apart from "none".
  const categories = data && (data.pharmacyCategories?.docs ?? []);
  // Holds the text of the popup and its visibility in one: undefined means closed.
  const [notice, setNotice] = useState<string>();

  // Resolves to the next step as a function: show the notice if check() says visible, otherwise
  // the navigation the caller passed in. A spinner is asked for only while the delivery state is
  // unknown.
  const { run } = useAction(
    async (goOn: () => void) => {
      const { visible, headerText } = await delivery.check();
      return visible ? () => setNotice(headerText) : goOn;
    },
    { spinner: delivery.isUnknown },
  );

  function openCategory(category: MedicineCategory) {
    // Counts from 1, so the third category logs home_pharmacy_icon3. indexOf compares by identity,
    // so the category must be an object from the current list.
    const place = (categories?.indexOf(category) ?? 0) + 1;
    void logEventWithUserDetails(`home_pharmacy_icon${place}`, `Pharmacy icon ${place} in home screen tapped`);
    void run(() => navigation.navigate('Category', { _id: category._id, category: category.category ?? '' }));
  }

  function seeAll() {
    void logEventWithUserDetails('home_pharmacy_see_all', 'Pharmacy see all text link in home screen tapped');
    void run(() => navigation.navigate('CategoryList'));
  }

  // Clears the notice before leaving; the popup would otherwise still be open when people come
  // back.
  function toAddresses() {
    setNotice(undefined);
    navigation.navigate('Address');
  }

  return (
    <View style={styles.section}>
      <View>
        <Picture source={newBadge} width={80} height={30} style={styles.badge} />
        <View style={styles.title}>
          <Text role="heading" font="Gilroy-Bold" size="lg">
            Your Pharmacy at Home
          </Text>
          <Press onPress={seeAll} feedback="dim" hitSlop={lineSlop}>
            <Text font="Gilroy-Bold" color={Colors.primary}>
              See All
            </Text>
          </Press>
        </View>
      </View>
      <CategoryItems categories={categories} error={error} refetch={refetch} count={4} onPress={openCategory} />
      <DeliveryPopup staysOpen visible={notice !== undefined} headerText={notice ?? ''} onConfirm={toAddresses} onClose={() => setNotice(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space(4), paddingHorizontal: space(4) },
  badge: { marginLeft: -10 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
