import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { findRegistration } from '../../../services/auth/findRegistration';
import { profileVariables } from '../../../services/auth/profileVariables';
import { registrationRequest } from '../../../services/auth/registrationRequest';
import type { MobileNumberData } from '../../../services/auth/types';
import { client } from '../../../services/client';
import { actOnce } from '../../../services/failure';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { SUBMIT_USER_REGISTRATION } from '../graphql/registrationDocuments';

async function submit({ countryCode, number }: MobileNumberData) {
  const { profile, consent, pin } = RegistrationStore.store;
  const variables = { ...profileVariables(profile), mobileNumber: { countryCode: Number(countryCode), number }, pin, ...consent };
  return registrationRequest((context) => {
    logEventWithDefaultKey('review_profile_submit', 'submitted registration information');
    return client.mutate({ mutation: SUBMIT_USER_REGISTRATION, variables, context });
  });
}

/** Makes the account. Once this has ended well the account exists, whatever happens next. */
export async function submitRegistration(mobileNumber: MobileNumberData): Promise<void> {
  await actOnce<unknown>(RegistrationStore.store.doubt, () => submit(mobileNumber), findRegistration);
}
