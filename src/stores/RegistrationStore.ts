import { proxy } from 'valtio';

export type Profile = {
  firstName: string;
  middleName: string;
  lastName: string;
  nickName: string;
  birthdate?: Date;
  suffix: string;
  sex: '' | 'M' | 'F';
  email: string;
  /** Kept by the registration form, so that it opens again as it was left. */
  emailConfirm?: string;
  /** Kept by the migration's form. */
  email2?: string;
};

const emptyProfile = (): Profile => ({
  firstName: '',
  middleName: '',
  lastName: '',
  nickName: '',
  birthdate: undefined,
  suffix: '',
  sex: '',
  email: '',
});

/**
 * What a new account will be made of, until it is sent. Never written to storage. It doesn't empty with the
 * signed-in user's stores: a refused registration signs out, and the person tries again with the same data.
 */
const store = proxy({
  pin: '',
  profile: emptyProfile(),
  consent: { offersAndDeals: false, termsAndPolicy: false },
  /** `open`: the answer to a submission got lost, the account may exist already. `settled`: it does. `emails`: what it may hold. */
  doubt: { open: false, settled: false, emails: [] as string[] },
});

export type Consent = keyof typeof store.consent;

export const RegistrationStore = {
  store,
  setPin: (pin: string) => void (store.pin = pin),
  setProfile: (profile: Profile) => void (store.profile = profile),
  setConsent: (consent: Consent, given: boolean) => void (store.consent[consent] = given),
  reset() {
    store.pin = '';
    store.profile = emptyProfile();
    Object.assign(store.consent, { offersAndDeals: false, termsAndPolicy: false });
    Object.assign(store.doubt, { open: false, settled: false, emails: [] });
  },
};
