/*
 * Sends the registration, takes over the session and, where needed, brings the account in line
 * with the input. The store is read both before and after the requests, so it must not be reset
 * until this has ended.
 */
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { correctAccount } from '../../../services/auth/correctAccount';
import { makeAccount } from '../../../services/auth/makeAccount';
import { profileVariables } from '../../../services/auth/profileVariables';
import { registrationRequest } from '../../../services/auth/registrationRequest';
import { takeOverSession } from '../../../services/auth/takeOverSession';
import type { MobileNumberData } from '../../../services/auth/types';
import { client } from '../../../services/client';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { SUBMIT_USER_REGISTRATION } from '../graphql/registrationDocuments';

/**
 * A country code of '63' is sent as the number 63; `number` goes out as it was given.
 */
async function submit({ countryCode, number }: MobileNumberData) {
  const { profile, consent, pin } = RegistrationStore.store;
  const variables = { ...profileVariables(profile), mobileNumber: { countryCode: Number(countryCode), number }, pin, ...consent };
  return registrationRequest((context) => {
    logEventWithDefaultKey('review_profile_submit', 'submitted registration information');
    return client.mutate({ mutation: SUBMIT_USER_REGISTRATION, variables, context });
  });
}

/**
 * Makes the account and signs its holder in. When this ends well, the account holds what was sent now; it gives whether
 * the person is signed in, too.
 */
export async function submitRegistration(mobileNumber: MobileNumberData): Promise<boolean> {
  const isExact = await makeAccount(() => submit(mobileNumber));
  try {
    // Has to come before `correctAccount`, which changes an account that already exists.
    await takeOverSession();
  } catch (failure) {
    // With an exact account only the sign-in is missing, so false is enough. Otherwise the
    // corrections are still due, and the failure must reach the caller.
    if (isExact) return false;
    throw failure;
  }
  const { profile, consent, pin } = RegistrationStore.store;
  if (!isExact) await correctAccount({ profile, offersAndDeals: consent.offersAndDeals, mpin: { mobileNumber, pin } });
  return true;
}
