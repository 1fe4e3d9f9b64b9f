/*
 * Joins the profile, registration and sign-in code into one area, along with its seed.
 */
import type { Area } from '../area';
import { accounts, earlierAccounts } from './people';
import { profileResolvers } from './profile';
import { registrationResolvers } from './registration';
import { signInRoutes } from './signIn';

export const account: Area = {
  folder: __dirname,
  resolvers: {
    Query: { ...profileResolvers.Query, ...registrationResolvers.Query },
    Mutation: { ...profileResolvers.Mutation, ...registrationResolvers.Mutation },
    UserProfile: profileResolvers.UserProfile,
  },
  beforeRegistration: ['validateBirthdate', 'checkEmailDuplicate', 'submitUserRegistrationV2'],
  routes: signInRoutes,
  // The people are built anew on each call, so changes made to one world don't carry over into the
  // next.
  seed: () => ({
    accounts: accounts(),
    earlierAccounts: earlierAccounts(),
    codes: {},
    sessions: {},
    pushTokens: {},
  }),
};
