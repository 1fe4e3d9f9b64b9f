import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { biometricsEnable } from '../../assets/images/images';
import { BaseScreen } from '../../components/BaseScreen';
import { DefaultButton } from '../../components/buttons/DefaultButton';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';

export function BiometricsEnabled() {
  const navigation = useNavigation();
  return (
    <BaseScreen enableInactivity>
      <View style={styles.content}>
        <Picture source={biometricsEnable} width={160} height={160} />
        <Text font="Gilroy-Bold" size="2xl" align="center" role="heading">
          Biometrics enabled
        </Text>
        <Text color={Colors.textLightGray} align="center" style={{ minHeight: 60 }}>
          This feature is now enabled. you can now login using biometrics data on your phone. You can disable it in your
          profile.
        </Text>
      </View>
      <View style={{ paddingHorizontal: 24 }}>
        <DefaultButton text="Continue" onPress={() => navigation.goBack()} />
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingTop: 64 },
});
