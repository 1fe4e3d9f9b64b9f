import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { doctorIsIn } from '../../assets/images/images';
import { greys, space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { DefaultButton } from '../../components/buttons/DefaultButton';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';
import { resetTo } from '../../navigation/navigationRef';

/** Says honestly that the area behind a route isn't there yet, and leads back. */
export function NotAvailableYet() {
  const navigation = useNavigation();
  return (
    <BaseScreen>
      <View style={styles.content}>
        <Picture source={doctorIsIn} width={160} height={160} />
        <Text role="heading" font="Gilroy-Bold" size="lg" align="center">
          We are still building this
        </Text>
        <Text color={greys['gray.500']} align="center">
          This part of VeloraMD is not ready yet.
        </Text>
      </View>
      <View style={styles.button}>
        <DefaultButton text="Go back" onPress={() => (navigation.canGoBack() ? navigation.goBack() : resetTo('Splash'))} />
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(2), paddingHorizontal: space(12) },
  button: { paddingHorizontal: space(6), paddingBottom: space(4) },
});
