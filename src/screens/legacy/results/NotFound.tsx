/*
 * Shows a fixed message that no account was found, with a support address that opens the mail app
 * and a way back to the questions. It reads no route parameters and no migration state, so it
 * looks the same however it is opened.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { iconPerson, iconQuestion } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Picture } from '../../../components/Picture';
import { PlainScreen } from '../../../components/PlainScreen';
import { Text } from '../../../components/Text';
import { outside } from '../../../platform/outside';
import { settings } from '../../../services/settings';

/** Nobody in the earlier app fits the answers. Nothing leads here at present. */
export function NotFound() {
  // The two ways back differ: the button at the top returns to whatever page came before, while
  // the one at the foot names the birthday question as its target.
  const navigation = useNavigation();
  // The foot stands outside the scroll view, so the buttons stay in place while long text scrolls.
  // The address is a `Text` within a `Text`, which lets it wrap as part of the sentence, and the
  // explicit spaces around it are needed because JSX drops whitespace at line breaks.
  return (
    <PlainScreen>
      <ScrollView contentContainerStyle={styles.content}>
        <BackOrCloseButton onPress={navigation.goBack} size="25" />
        <View style={styles.badge}>
          <Picture source={iconPerson} width={44} height={44} />
          <View style={styles.mark}>
            <Picture source={iconQuestion} width={16} height={16} />
          </View>
        </View>
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          We cannot find your account
        </Text>
        <Text size="md" color={greys['gray.500']}>
          The answers provided to the security questions did not match the information of the legacy account. If you wish to register as a
          new user, please create a new account.
        </Text>
        <Text size="md" color={greys['gray.500']}>
          Should you require assistance with your account, you may reach out to{' '}
          <Text size="md" color={Colors.primary} role="link" onPress={() => outside.open(`mailto:${settings.SUPPORT_EMAIL}`)} style={styles.link}>
            {settings.SUPPORT_EMAIL}
          </Text>{' '}
          with your concern.
        </Text>
      </ScrollView>
      <PageFoot>
        <ActionButtons
          actions={[
            { label: 'Create a new account', disabled: true, onPress: () => undefined },
            { label: 'Back to security question', plain: true, onPress: () => navigation.navigate('Legacy', { screen: 'SecurityQuestionBirthdate' }) },
          ]}
        />
      </PageFoot>
    </PlainScreen>
  );
}

/**
 * Both shapes are circles because the radius is half the side. The badge is 88 wide with radius
 * 44; the mark is a picture of 16 with a padding of 6 on either side, so 28 with radius 14. The
 * mark is placed against the badge's lower right corner, so a new size for either picture or
 * padding needs a new radius.
 */
const styles = StyleSheet.create({
  content: { gap: space(3), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(4) },
  badge: { width: 88, height: 88, marginVertical: space(3), alignItems: 'center', justifyContent: 'center', borderRadius: 44, backgroundColor: Colors.bgLightBlue },
  mark: { position: 'absolute', right: 0, bottom: 0, padding: 6, borderRadius: 14, backgroundColor: Colors.white },
  link: { textDecorationLine: 'underline' },
});
