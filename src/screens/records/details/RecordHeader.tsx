import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Text } from '../../../components/Text';

/** What the record is about, whole: people look for it by these words. */
export function RecordHeader({ title }: { title: string }) {
  const goBack = useGoBack();
  return (
    <View style={styles.row}>
      <HeaderButton label="Go back" onPress={goBack}>
        <Icon name="back_arrow" size={24} />
      </HeaderButton>
      <Text role="heading" font="Gilroy-Bold" size="md" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 48, paddingHorizontal: space(5) },
  title: { flex: 1 },
});
