import { useNavigation } from '@react-navigation/native';

import { checkInbox } from '../../assets/images/images';
import { greys } from '../../assets/tokens';
import { AuthService } from '../../services/AuthService';
import { obscureEmail } from '../../utils/CommonUtils';
import { closeThen } from '../../utils/flow';
import { Text } from '../Text';
import { useAction } from '../useAction';
import { DialogCard } from './DialogCard';

type Props = {
  open: boolean;
  close: () => void;
  email?: string;
  /** Why no further mail was sent, in place of where it went. */
  notice?: string;
  /** In a checkout only the backend counts wrong codes. */
  checkout?: boolean;
};

const sentence = (email: string, checkout: boolean) =>
  checkout
    ? `We sent you a verification email to ${email}. Please check your inbox/spam and follow the instructions to verify your email address.`
    : `We sent a verification email to ${email}\nPlease check your inbox/spam folder and follow the instructions to verify your email address.`;

/** Says that a code is on its way by e-mail, and leads to where it is entered. */
export function CheckInbox({ open, close, email, notice, checkout = false }: Props) {
  const navigation = useNavigation();

  const { run: onOkay } = useAction(
    async () => {
      const mobileNumber = await AuthService.getMobileNumber();
      return () => {
        close();
        return closeThen(150, () => navigation.navigate(checkout ? 'CheckoutEmailVerification' : 'EmailVerifyOTP', { mobileNumber, email }));
      };
    },
    { spinner: false },
  );

  return (
    <DialogCard
      open={open}
      picture={checkInbox}
      title="Check your inbox"
      text={
        <Text color={greys['gray.500']} align="center">
          {notice ?? sentence(obscureEmail(email), checkout)}
        </Text>
      }
      buttons={[{ label: 'Okay', onPress: onOkay }]}
    />
  );
}
