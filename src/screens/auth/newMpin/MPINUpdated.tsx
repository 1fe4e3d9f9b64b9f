import { ScrollView, StyleSheet, View } from 'react-native';

import { mpinUpdated } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';

export function MPINUpdated() {
  function onLogin() {
    logEventWithDefaultKey('forgot_mpin_new', 'user successfully created new MPIN');
    resetTo('LoginQuick');
  }

  return (
    <BaseScreen>
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        <Picture source={mpinUpdated} width={200} height={200} />
        <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
          MPIN Updated
        </Text>
        <Text size="md" color={greys['gray.500']} align="center">
          Please remember your MPIN and do not share it with anyone.
        </Text>
      </ScrollView>
      <View style={styles.button}>
        <NextButton title="Login using your new MPIN" onPress={onLogin} />
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(3), padding: space(6) },
  button: { paddingHorizontal: space(6), paddingBottom: space(4) },
});
