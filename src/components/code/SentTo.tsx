/*
 * Words the sentence that tells where a code went, with an obscured address or the number from its
 * seventh character on: four digits are left of ten.
 */
import { Text } from '../Text';
import { obscureEmail } from '../../utils/CommonUtils';

const Bold = ({ children }: { children?: string }) => (
  <Text font="Gilroy-Bold" size="md">
    {children}
  </Text>
);

/** Where a code went: the number's last four digits. */
export const SentToMobile = ({ number }: { number: string }) => (
  <>
    We have sent the OTP to your mobile number ending in <Bold>{number.slice(6)}</Bold>
  </>
);

export const SentToEmail = ({ address }: { address?: string }) => (
  <>
    We have sent the OTP to your email <Bold>{obscureEmail(address)}</Bold>
  </>
);
