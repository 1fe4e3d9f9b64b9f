/*
 * Asks for the current MPIN over the same pad as the lock screen, but with an onSuccess, so that
 * acceptance leads back to the caller and not into the app. The caller passes onPinSuccess as a
 * route param and learns nothing if the person goes back without a right MPIN.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../../navigation/useParams';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { PinPad } from './PinPad';

/** Has a signed-in person prove the MPIN before the phone's biometrics may stand for it. */
export function MPINRequest() {
  const navigation = useNavigation();
  const { onPinSuccess } = useParams('MPINRequest');

  // PinPad calls this only after the backend has accepted the MPIN, a refresh token is stored and
  // this screen is still in focus. The caller's step runs first, then the screen closes.
  function onSuccess() {
    onPinSuccess();
    navigation.goBack();
  }

  return (
    <BaseScreen>
      <ProfileHeader title="Enable biometrics login" viewProfile={false} style={styles.header} />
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
  header: { paddingHorizontal: space(3) },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(1), paddingHorizontal: space(6) },
  text: { marginBottom: space(4) },
});
