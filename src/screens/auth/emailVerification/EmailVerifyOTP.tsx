import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { showToast } from '../../../components/overlays/toast';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { useParams } from '../../../navigation/useParams';
import { AuthService } from '../../../services/AuthService';
import { client } from '../../../services/client';
import { confirmed } from '../../../services/failure';
import { sendVerificationEmail } from '../../../services/emailVerification';
import { EmailVerifiedStore } from '../../../stores/openStores';
import { OtpEntry } from '../../../components/code/OtpEntry';
import { SentToEmail } from '../../../components/code/SentTo';

/** Every screen that shows the profile follows the answer. */
async function readProfile() {
  const reply = await client.query({ query: FETCH_USER_DATA_V2, fetchPolicy: 'network-only' }).catch(() => undefined);
  return reply?.data?.fetchUserDataV2;
}

async function resend() {
  const { askedAt, notice } = await sendVerificationEmail();
  if (notice) showToast(notice);
  return askedAt;
}

type Route = 'EmailVerifyOTP' | 'CheckoutEmailVerification';

/** Takes the code that proves the account's e-mail address. Whoever opens it has had the code sent. */
function EmailCode({ route, limit }: { route: Route; limit?: Pick<ComponentProps<typeof OtpEntry>, 'tries' | 'failureText' | 'onLastFailure'> }) {
  const navigation = useNavigation();
  const { email, mobileNumber } = useParams(route);

  async function verify(code: string) {
    // The endpoint takes the stored token as it is: one that ran out would make a right code read as a wrong one.
    await AuthService.refreshTokens();
    try {
      confirmed(await AuthService.verifyEmailOTP(mobileNumber, code));
    } catch (failure) {
      // The code may have been taken, now or the last time, and the answer lost.
      if (!(await readProfile())?.verifiedEmail) throw failure;
    }
    return () => {
      navigation.goBack();
      EmailVerifiedStore.open();
      void readProfile();
    };
  }

  return (
    <BaseScreen enableInactivity={route === 'CheckoutEmailVerification'}>
      <KeyboardAvoidingWrapper scrollable={false}>
        <OtpEntry
          sentTo={<SentToEmail address={email} />}
          verify={verify}
          resend={resend}
          onBack={navigation.goBack}
          {...limit}
        />
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

export function EmailVerifyOTP() {
  const { goBack } = useNavigation();
  const failureText = (left: number) => (left === 1 ? 'Wrong code. You have one last attempt.' : 'Wrong code. Please try again');
  return <EmailCode route="EmailVerifyOTP" limit={{ tries: 3, failureText, onLastFailure: goBack }} />;
}

/** From a checkout: there only the backend counts wrong codes. */
export const CheckoutEmailVerification = () => <EmailCode route="CheckoutEmailVerification" />;
