import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { searchBlack } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { TopButtons } from '../parts/TopButtons';

/** The top of the pages around a product. */
export function ProductHeader({ title, showConciergeButton }: { title?: string; showConciergeButton?: boolean }) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <View style={styles.row}>
      <BackOrCloseButton size="xl" onPress={goBack} />
      <Text role={title ? 'heading' : undefined} font="Gilroy-Bold" size="xl" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={styles.end}>
        <HeaderButton label="Search" onPress={() => navigation.navigate('PharmaSearch')}>
          <Picture source={searchBlack} width={22} height={22} />
        </HeaderButton>
        <TopButtons showConciergeButton={showConciergeButton} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(4), paddingVertical: space(1) },
  title: { flex: 1 },
  end: { flexDirection: 'row', alignItems: 'center', gap: space(4) },
});
