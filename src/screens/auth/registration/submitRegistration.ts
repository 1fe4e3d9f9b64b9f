import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import type { MobileNumberData } from '../../../services/auth/types';
import { client } from '../../../services/client';
import { actOnce, failureKind, NotSent } from '../../../services/failure';
import { ReloginStore } from '../../../stores/openStores';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { formatDay } from '../../../utils/dates';
import { FETCH_REGISTRATION, SUBMIT_USER_REGISTRATION } from '../graphql/registrationDocuments';
import { registrationRequest } from '../../../services/auth/registrationRequest';

/** A day as the backend takes it here: 3-07-1990 is 7 March. */
const writeDay = (day?: Date) => formatDay(day, 'MM/DD/YYYY').replace(/^0/, '').replaceAll('/', '-');

async function submit({ countryCode, number }: MobileNumberData) {
  const { profile, consent, pin } = RegistrationStore.store;
  const { firstName, lastName, nickName, birthdate, sex, suffix, middleName, email } = profile;
  if (!sex) throw new NotSent('Sex is required');

  return registrationRequest((context) => {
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

/** The number's account, if it has one. Before the registration, the backend refuses to tell or knows no names. */
async function findAccount() {
  try {
    const { data } = await registrationRequest((context) =>
      client.query({ query: FETCH_REGISTRATION, fetchPolicy: 'network-only', context }),
    );
    return data?.fetchUserDataV2?.firstName && data.fetchUserDataV2.registrationDate ? data : undefined;
  } catch (failure) {
    if (failureKind(failure) === 'refused') return undefined;
    throw failure;
  }
}

/** Makes the account. Once this has ended well the account exists, whatever happens next. */
export async function submitRegistration(mobileNumber: MobileNumberData): Promise<void> {
  await actOnce<unknown>(RegistrationStore.store.doubt, () => submit(mobileNumber), findAccount);
}

/** The tokens of the registration become those of the signed-in user. */
export async function takeOverSession(): Promise<void> {
  RegistrationStore.reset();
  const { refreshToken, accessToken, mobileNumber } = await AuthService.getTempToken();
  if (!refreshToken || !accessToken || !mobileNumber) throw new Error('The tokens of the registration are gone');
  await AuthService.openSession({ refreshToken, accessToken, mobileNumber });
  ReloginStore.close();
}
