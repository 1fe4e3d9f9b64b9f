import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import type { MobileNumberData } from '../../../services/auth/types';
import { client } from '../../../services/client';
import { FETCH_EMAIL_ADDRESS } from '../../../services/emailVerification';
import { ReloginStore } from '../../../stores/openStores';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { formatDay } from '../../../utils/dates';
import { SUBMIT_USER_REGISTRATION } from '../graphql/registrationDocuments';
import { registrationRequest } from '../../../services/auth/registrationRequest';

/** A day as the backend takes it here: 3-07-1990 is 7 March. */
const writeDay = (day?: Date) => formatDay(day, 'MM/DD/YYYY').replace(/^0/, '').replaceAll('/', '-');

/** Makes the account. Once this has ended well the account exists, whatever happens next. */
export async function submitRegistration({ countryCode, number }: MobileNumberData): Promise<void> {
  const { profile, consent, pin } = RegistrationStore.store;
  const { firstName, lastName, nickName, birthdate, sex, suffix, middleName, email } = profile;
  if (!sex) throw new Error('Sex is required');

  await registrationRequest((context) => {
    logEventWithDefaultKey('review_profile_submit', 'submitted registration information');
    return client.mutate({
      mutation: SUBMIT_USER_REGISTRATION,
      variables: {
        firstName,
        lastName,
        nickname: nickName,
        birthdate: writeDay(birthdate),
        sex,
        mobileNumber: { countryCode: Number(countryCode), number },
        suffix: suffix || undefined,
        emailAddress: email,
        middleName: middleName || undefined,
        pin,
        ...consent,
      },
      context,
    });
  });
}

/** Whether the number has its account already: the answer to a submission may have got lost. */
export async function isRegistered(): Promise<boolean> {
  try {
    const { data } = await registrationRequest((context) =>
      client.query({ query: FETCH_EMAIL_ADDRESS, fetchPolicy: 'network-only', context }),
    );
    return Boolean(data?.fetchUserDataV2?._id);
  } catch {
    return false;
  }
}

/** The tokens of the registration become those of the signed-in user. */
export async function takeOverSession(): Promise<void> {
  RegistrationStore.reset();
  const { refreshToken, accessToken, mobileNumber } = await AuthService.getTempToken();
  if (!refreshToken || !accessToken || !mobileNumber) throw new Error('The tokens of the registration are gone');
  await AuthService.openSession({ refreshToken, accessToken, mobileNumber });
  ReloginStore.close();
}
