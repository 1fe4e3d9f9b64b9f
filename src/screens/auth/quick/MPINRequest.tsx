import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { PinPad } from './PinPad';
import type { AuthParams } from '../routes';

/** Has a signed-in person prove the MPIN before the phone's biometrics may stand for it. */
export function MPINRequest() {
  const navigation = useNavigation();
  const { onPinSuccess } = useRoute<RouteProp<AuthParams, 'MPINRequest'>>().params;

  function onSuccess() {
    onPinSuccess();
    navigation.goBack();
  }

  return (
    <BaseScreen>
      <View style={styles.header}>
        <Pressable role="button" aria-label="Back" onPress={navigation.goBack} style={styles.back}>
          <Icon name="arrowLeft" />
        </Pressable>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          Enable biometrics login
        </Text>
      </View>
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        <Text font="Gilroy-Bold" size="2xl" align="center">
          Enter MPIN
        </Text>
        <Text color={Colors.secondaryBlack} align="center" style={styles.text}>
          Please enter your current MPIN to continue
        </Text>
        <PinPad onSuccess={onSuccess} />
      </ScrollView>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingHorizontal: space(3) },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(1), paddingHorizontal: space(6) },
  text: { marginBottom: space(4) },
});
