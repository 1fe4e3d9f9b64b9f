/*
 * Shows a full-screen list of medicine categories under a header with a close button. The result
 * of `useCategories` is spread whole into `CategoryItems`, so whatever the hook returns reaches
 * the list as props. A tap comes back through `open`, which moves to the Category screen and then
 * logs the tap.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CloseButton } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Heading } from '../../../components/layout/Heading';
import { Picture } from '../../../components/Picture';
import { logEvent } from '../../../services/AnalyticsLogger';
import type { MedicineCategory } from '../../../graphql/CategoryQueries';
import { CategoryItems } from '../../../components/pharmacy/CategoryItems';
import { categoryLabel, categorySlug } from './categorySlug';
import { useCategories } from '../../../components/pharmacy/useCategories';

const MOST = 100;

export function CategoryList() {
  const navigation = useNavigation();
  const goBack = useGoBack();
  // `MOST` goes in as the limit, so this screen asks for 100 categories at once.
  const request = useCategories(MOST);

  // The screen gets the full name and the event the shortened label. A missing name becomes an
  // empty string in both.
  function open({ _id, category }: MedicineCategory) {
    const label = categoryLabel(category ?? '');
    navigation.navigate('Category', { _id, category: category ?? '' });
    // "Eye & Ear Care" has the label "Eye & Ear", whose slug is "eye_ear", so the event is
    // "Medcat_eye_ear".
    logEvent(`Medcat_${categorySlug(label)}`, { event_definition: `clicked on ${label} medicine category button` });
  }

  return (
    <BaseScreen>
      <View style={styles.header}>
        <HeaderButton label="Close" onPress={goBack}>
          <Picture source={CloseButton} width={space(7)} height={space(7)} />
        </HeaderButton>
        <Heading title="Medicine categories" size="lg" />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <CategoryItems {...request} onPress={open} />
      </ScrollView>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(4), padding: space(4) },
  content: { flexGrow: 1, paddingHorizontal: space(4), paddingTop: space(3) },
});
