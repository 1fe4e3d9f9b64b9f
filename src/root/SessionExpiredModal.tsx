/*
 * Offers a new one-time code when `RefreshTokenExpiredStore` is open and a page with a session is
 * mounted. Each of the two ways reads the stored mobile number, requests a code and goes to a
 * screen that takes it. They differ in when the old session ends: the SMS way clears the tokens
 * before its request, the e-mail way leaves them alone and has `signInWith` open the new session.
 */
import { useQuery } from '@apollo/client/react';
import { useSnapshot } from 'valtio';

import { refreshTokenExpired } from '../assets/images/images';
import { DialogCard } from '../components/overlays/DialogCard';
import { showToast } from '../components/overlays/toast';
import { useAction } from '../components/useAction';
import { FETCH_EMAIL_ADDRESS } from '../graphql/EmailQueries';
import { navigationRef, resetTo } from '../navigation/navigationRef';
import { logEventWithDefaultKey } from '../services/AnalyticsLogger';
import { AuthService, type LoginOtpReply } from '../services/AuthService';
import { askForCode } from '../services/auth/askForCode';
import type { MobileNumberData } from '../services/auth/types';
import { confirmed, Refused } from '../services/failure';
import { FrameStore } from '../stores/FrameStore';
import { RefreshTokenExpiredStore } from '../stores/openStores';
import { closeThen } from '../utils/flow';

async function sendSms() {
  logEventWithDefaultKey('expired_mpin_mobile', 'user proceed to verify via mobile');
  // Read before the tokens are cleared, so the request below doesn't depend on what clearing
  // leaves behind.
  const mobileNumber = await AuthService.getMobileNumber();
  // The session is over whatever a service at the end of it says.
  await AuthService.clearTokens().catch(console.warn);
  // Closed before the request, so a refusal or a failed request finds this dialog already gone.
  RefreshTokenExpiredStore.close();
  const { code, message, data, askedAt } = await askForCode('requestNewOTP', mobileNumber);
  if (code !== 200) throw new Refused(message);
  const params = { type: 'login', mobileNumber, askedAt, retries: data?.retries, expiresAt: data?.expiresAt } as const;
  return () => closeThen(150, () => resetTo('LoginMain', { name: 'LoginOtp', params }));
}

async function signInWith({ registration }: LoginOtpReply, mobileNumber: MobileNumberData) {
  // A reply without a registration or token gives two undefined values here instead of throwing.
  const { access_token: accessToken, refresh_token: refreshToken } = registration?.token ?? {};
  // Both tokens are needed; with only one, no session is opened and the person stays where they
  // are.
  if (!accessToken || !refreshToken) return showToast('Network Error try again later');
  await AuthService.openSession({ accessToken, refreshToken, mobileNumber });
  resetTo('LoginMain', 'LoginQuick');
}

/** After 90 days the session ends; a new code by SMS or e-mail starts another. */
export function SessionExpiredModal() {
  const { isOpen } = useSnapshot(RefreshTokenExpiredStore.store);
  const { withSession } = useSnapshot(FrameStore.store);
  // This one flag gates both the query and the dialog.
  const signedIn = withSession > 0;
  // Asked while the session still works: an expired one couldn't tell any more.
  const { data } = useQuery(FETCH_EMAIL_ADDRESS, { skip: !signedIn, fetchPolicy: 'network-only' });
  const profile = data?.fetchUserDataV2;

  async function sendEmail() {
    logEventWithDefaultKey('expired_mpin_email', 'user proceed to verify via email');
    const mobileNumber = await AuthService.getMobileNumber();
    const reply = await askForCode('requestNewOTPEmail', mobileNumber);
    // Comes after the request, unlike in `sendSms`: if that throws, the dialog is still open for
    // another try. The reply itself is only checked once the dialog is closed.
    RefreshTokenExpiredStore.close();
    const { askedAt } = confirmed(reply);
    const email = profile?.emailAddress ?? undefined;
    // Keeps the number that the code was requested for, so the new session is opened with the same
    // one.
    const onSuccess = (answer: LoginOtpReply) => signInWith(answer, mobileNumber);
    const params = { type: 'email', emailVerified: true, email, mobileNumber, askedAt, onSuccess } as const;
    return () => closeThen(150, () => navigationRef.navigate('LoginForgotMPINOTP', params));
  }

  // Two separate actions, so each button shows only its own loading state. The e-mail button is
  // missing until the profile has arrived with a verified address.
  const sms = useAction(sendSms);
  const mail = useAction(sendEmail);
  return (
    <DialogCard
      open={isOpen && signedIn}
      picture={refreshTokenExpired}
      title="Session Expired"
      text="Your login session has expired after 90 days. Please click below to request for an OTP for re-verification."
      buttons={[
        { label: 'Proceed, Send via SMS', onPress: sms.run, loading: sms.busy },
        ...(profile?.verifiedEmail ? [{ label: 'Send to my verified email address', onPress: mail.run, loading: mail.busy, plain: true }] : []),
      ]}
    />
  );
}
