import { useQuery } from '@apollo/client/react';
import { useSnapshot } from 'valtio';

import { refreshTokenExpired } from '../assets/images/images';
import { DialogCard } from '../components/overlays/DialogCard';
import { showToast, toastError } from '../components/overlays/toast';
import { navigationRef, resetTo } from '../navigation/navigationRef';
import { logEventWithDefaultKey } from '../services/AnalyticsLogger';
import { AuthService, type LoginOtpReply } from '../services/AuthService';
import { FETCH_EMAIL_ADDRESS } from '../services/emailVerification';
import { FrameStore } from '../stores/FrameStore';
import { RefreshTokenExpiredStore, ReloginStore } from '../stores/openStores';
import { closeThen, withLoading } from '../utils/flow';

async function sendSms() {
  logEventWithDefaultKey('expired_mpin_mobile', 'user proceed to verify via mobile');
  await withLoading(async () => {
    const mobileNumber = await AuthService.getMobileNumber();
    // The session is over whatever a service at the end of it says.
    await AuthService.clearTokens().catch(console.warn);
    RefreshTokenExpiredStore.close();
    const { code, message, data } = await AuthService.requestNewOTP(mobileNumber);
    if (code !== 200) throw new Error(message);
    const params = { type: 'login', mobileNumber, retries: data?.retries, expiresAt: data?.expiresAt } as const;
    closeThen(150, () => {
      resetTo('LoginMain', { name: 'LoginOtp', params });
      // Requests that met the sign-out asked for the new one that begins here.
      ReloginStore.close();
    });
  }).catch(toastError);
}

async function signInWith({ registration }: LoginOtpReply) {
  const { access_token, refresh_token } = registration?.token ?? {};
  if (!access_token || !refresh_token) return showToast('Network Error try again later');
  await AuthService.saveRefreshToken(refresh_token);
  await AuthService.saveAccessToken(access_token);
  resetTo('LoginMain', 'LoginQuick');
}

/** After 90 days the session ends; a new code by SMS or e-mail starts another. */
export function SessionExpiredModal() {
  const { isOpen } = useSnapshot(RefreshTokenExpiredStore.store);
  const { withSession } = useSnapshot(FrameStore.store);
  const signedIn = withSession > 0;
  // Asked while the session still works: an expired one couldn't tell any more.
  const { data } = useQuery(FETCH_EMAIL_ADDRESS, { skip: !signedIn, fetchPolicy: 'network-only' });
  const profile = data?.fetchUserDataV2;

  async function sendEmail() {
    logEventWithDefaultKey('expired_mpin_email', 'user proceed to verify via email');
    await withLoading(async () => {
      const mobileNumber = await AuthService.getMobileNumber();
      const { success, message } = await AuthService.requestNewOTPEmail(mobileNumber);
      RefreshTokenExpiredStore.close();
      if (!success) throw new Error(message);
      const params = {
        type: 'email',
        emailVerified: true,
        email: profile?.emailAddress ?? undefined,
        mobileNumber,
        onSuccess: signInWith,
      } as const;
      closeThen(150, () => navigationRef.navigate('LoginForgotMPINOTP', params));
    }).catch(toastError);
  }

  return (
    <DialogCard
      open={isOpen && signedIn}
      picture={refreshTokenExpired}
      title="Session Expired"
      text="Your login session has expired after 90 days. Please click below to request for an OTP for re-verification."
      buttons={[
        { label: 'Proceed, Send via SMS', onPress: sendSms },
        ...(profile?.verifiedEmail ? [{ label: 'Send to my verified email address', onPress: sendEmail, plain: true }] : []),
      ]}
    />
  );
}
