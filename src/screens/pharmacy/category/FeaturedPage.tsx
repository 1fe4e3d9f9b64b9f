/*
 * Draws four plain pages. `FeaturedPage` takes its title and picture from the navigation
 * parameters, so whoever opens it decides what it shows. The other three share `TitledPage` and
 * differ in their title alone.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackButton } from '../../../components/buttons/BackButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { TopButtons } from '../parts/TopButtons';
import { TopRow } from '../parts/TopRow';

/** A banner as a page. */
export function FeaturedPage() {
  // Both values come with the navigation; nothing is fetched here.
  const { title, bannerImage } = useParams('FeaturedPage');
  return (
    <BaseScreen>
      <TopRow>
        <Text role="heading" font="Gilroy-Bold" size="lg" numberOfLines={2} style={styles.fills}>
          {title}
        </Text>
        <TopButtons />
      </TopRow>
      <Picture source={bannerImage} width="100%" height={180} />
    </BaseScreen>
  );
}

/**
 * The buttons have a row of their own above the title, whereas `FeaturedPage` puts arrow, title
 * and buttons side by side in a `TopRow`.
 */
function TitledPage({ title }: { title: string }) {
  return (
    <BaseScreen>
      <View style={styles.top}>
        <TopButtons showConciergeButton />
      </View>
      <View style={styles.title}>
        <BackButton icon="arrowBack" size="lg" title={title} />
      </View>
    </BaseScreen>
  );
}

/**
 * These take no parameters, so they can be opened by name alone.
 */
export const LimitedProducts = () => <TitledPage title="Limited Products" />;
export const NewProducts = () => <TitledPage title="New Products" />;
export const Promos = () => <TitledPage title="Promos" />;

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(4), justifyContent: 'flex-end', paddingVertical: space(2) },
  fills: { flex: 1 },
  title: { paddingHorizontal: space(4) },
});
