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
  /** In a checkout only the backend counts wrong codes. */
  checkout?: boolean;
};

/** Says that a code is on its way by e-mail, and leads to where it is entered. */
export function CheckInbox({ open, close, email, checkout = false }: Props) {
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
          {checkout
            ? `We sent you a verification email to ${obscureEmail(email)}. Please check your inbox/spam and follow the instructions to verify your email address.`
            : `We sent a verification email to ${obscureEmail(email)}\nPlease check your inbox/spam folder and follow the instructions to verify your email address.`}
        </Text>
      }
      buttons={[{ label: 'Okay', onPress: onOkay }]}
    />
  );
}
