/*
 * Builds the row at the top of the product pages, with an optional title, a search button and the
 * shared top buttons. Whether the concierge button is wanted is passed straight on to those.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { searchBlack } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { TopButtons } from '../parts/TopButtons';
import { TopRow } from '../parts/TopRow';

/** The top of the pages around a product. */
export function ProductHeader({ title, showConciergeButton }: { title?: string; showConciergeButton?: boolean }) {
  const navigation = useNavigation();
  // The text is drawn even without a title, as it fills the space that keeps the buttons at the
  // end. It takes the heading role just when there are words to announce.
  return (
    <TopRow>
      <Text role={title ? 'heading' : undefined} font="Gilroy-Bold" size="xl" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={styles.end}>
        <HeaderButton label="Search" onPress={() => navigation.navigate('PharmaSearch')}>
          <Picture source={searchBlack} width={22} height={22} />
        </HeaderButton>
        <TopButtons showConciergeButton={showConciergeButton} />
      </View>
    </TopRow>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  end: { flexDirection: 'row', alignItems: 'center', gap: space(4) },
});
