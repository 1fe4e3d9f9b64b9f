import { StackActions, useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { linkResultFailed } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { outside } from '../../../platform/outside';
import { settings } from '../../../services/settings';

type Props = {
  bottomTitle?: string;
  onFailedBack?: () => void;
};

/** Says that the answers don't fit the account, and leads back to the questions or out of them. */
export function FailedMpinSecurityQuestions({ bottomTitle = 'Go to MPIN Login', onFailedBack = () => resetTo('LoginQuick') }: Props) {
  const navigation = useNavigation();
  return (
    <SafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        <Picture source={linkResultFailed} width={100} height={100} />
        <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
          User Validation Failed
        </Text>
        <Text size="md" color={greys['gray.500']} align="center">
          The answers provided to the security questions did not match the information of the account. If you wish to change your
          MPIN, you must be able to provide the correct details
        </Text>
        <Text size="md" color={greys['gray.500']} align="center">
          Should you require assistance with your account, you may reach out to{' '}
          <Text
            font="Gilroy-Bold"
            size="md"
            color={Colors.primary}
            role="link"
            onPress={() => outside.open(`mailto:${settings.SUPPORT_EMAIL}`)}
          >
            {settings.SUPPORT_EMAIL}
          </Text>{' '}
          with your concern.
        </Text>
      </ScrollView>
      <View style={styles.buttons}>
        <NextButton title="Back to security question" onPress={() => navigation.dispatch(StackActions.pop(2))} />
        <TouchButton title={bottomTitle} onPress={onFailedBack} />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(5), padding: space(6) },
  buttons: { gap: space(1), paddingHorizontal: space(6), paddingBottom: space(4) },
});
