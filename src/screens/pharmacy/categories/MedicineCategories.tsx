/*
 * Puts a short section of categories on a page, with a button below it that leads to the whole
 * list. `useCategories` fetches and `CategoryItems` draws, while the two handlers here navigate
 * first and log afterwards. Its event names begin with "Pharmacy_", which tells these taps from
 * those in `CategoryList`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Heading } from '../../../components/layout/Heading';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { logEvent } from '../../../services/AnalyticsLogger';
import type { MedicineCategory } from '../../../graphql/CategoryQueries';
import { CategoryItems } from '../../../components/pharmacy/CategoryItems';
import { categoryLabel, categorySlug } from './categorySlug';
import { useCategories } from '../../../components/pharmacy/useCategories';

/** The first categories, on the pharmacy's home. */
export function MedicineCategories() {
  useScreen();
  const navigation = useNavigation();
  // The limit of 12 keeps the section short; `openAll` leads to the rest.
  const request = useCategories(12);

  // Category is opened with the unshortened name, because that name becomes the title there. The
  // label serves the event alone.
  function open({ _id, category }: MedicineCategory) {
    const label = categoryLabel(category ?? '');
    navigation.navigate('Category', { _id, category: category ?? '' });
    // "Eye & Ear Care" is logged as "Pharmacy_eye_ear_category".
    logEvent(`Pharmacy_${categorySlug(label)}_category`, { event_definition: `clicked on ${label} medicine category button` });
  }

  function openAll() {
    navigation.navigate('CategoryList');
    logEvent('Pharmacy_see_all_category', { event_definition: 'clicked on See all categories button' });
  }

  return (
    <View style={styles.section}>
      <Heading title="Medicine Categories" size="lg" />
      <CategoryItems {...request} onPress={open} />
      <Press onPress={openAll} hitSlop={4} style={styles.all}>
        <Text font="Gilroy-Bold" color={Colors.textBlue}>
          See all categories
        </Text>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space(5) },
  all: { height: 38, alignItems: 'center', justifyContent: 'center', borderRadius: 19, backgroundColor: Colors.bgLightBlueGray },
});
