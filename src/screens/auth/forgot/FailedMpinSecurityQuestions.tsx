/*
 * Shows the result page for a failed identity check, with a mail link to support and two buttons.
 * The first pops back towards the questions; the second runs onFailedBack, which resets to
 * LoginQuick unless the caller passes another way out.
 */
import { StackActions, useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { linkResultFailed } from '../../../assets/images/images';
import { ResultPage } from '../../../components/layout/ResultPage';
import { PlainScreen } from '../../../components/PlainScreen';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { outside } from '../../../platform/outside';
import { settings } from '../../../services/settings';

/**
 * The two defaults are independent, so a caller that replaces onFailedBack needs its own
 * bottomTitle as well, or the button still reads 'Go to MPIN Login'.
 */
type Props = {
  bottomTitle?: string;
  onFailedBack?: () => void;
};

/** Says that the answers don't fit the account, and leads back to the questions or out of them. */
export function FailedMpinSecurityQuestions({ bottomTitle = 'Go to MPIN Login', onFailedBack = () => resetTo('LoginQuick') }: Props) {
  // pop(2) below removes this screen and the one beneath it: from a stack of A, B and this page it
  // shows A. Another screen pushed in between changes where the button lands, so the count has to
  // follow the flow.
  const navigation = useNavigation();
  return (
    <PlainScreen>
      <ResultPage
        picture={linkResultFailed}
        pictureSize={100}
        title="User Validation Failed"
        text={
          <>
            The answers provided to the security questions did not match the information of the account. If you wish to change your
            MPIN, you must be able to provide the correct details{'\n\n'}Should you require assistance with your account, you may
            reach out to{' '}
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
          </>
        }
        buttons={[
          { label: 'Back to security question', onPress: () => navigation.dispatch(StackActions.pop(2)) },
          { label: bottomTitle, onPress: onFailedBack, plain: true },
        ]}
      />
    </PlainScreen>
  );
}
