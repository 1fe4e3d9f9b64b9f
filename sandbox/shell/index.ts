/*
 * Serves what surrounds the app: its status, the beta waitlist, store pages, avatars and the
 * website. The routes read the shared world at each request, so a new storeVersion shows at once
 * in both store pages and the lookup. The app status goes out by a route and by a subscription,
 * which hears of later changes through the changed hook.
 */
import { isDeepStrictEqual } from 'node:util';

import { z } from 'zod';

import { type Area, Reply, route } from '../area';
import { listen, publish } from '../events';
import { world } from '../world';
import { initialsPicture, storePage, websitePage } from './pages';

type AppStatus = { appStatus: 'open-beta' | 'closed-beta' | 'production'; maintenance: boolean; openBetaRegistration: boolean };

declare module '../world' {
  interface World {
    appStatus: AppStatus;
    /** What both stores publish. */
    storeVersion: string;
    /** Mobile numbers and e-mail addresses. */
    waitlist: string[];
  }
}

/** The app's id in the iOS store, as its settings have it. */
const STORE_ID = '1234567890';

/**
 * Copies the present status at each call and adds a fixed id, so the subscription's start and
 * later events have the same shape.
 */
const status = () => ({ _id: 'app-status', ...world.appStatus });

/**
 * Strict objects refuse extra keys, so an entry has either a number or an address, not both. The
 * number is ten digits from 9 on, without the country code.
 */
const WaitlistEntry = z.union([
  z.strictObject({ mobileNumber: z.strictObject({ countryCode: z.literal('63'), number: z.string().regex(/^9\d{9}$/) }) }),
  z.strictObject({ emailAddress: z.email() }),
], 'Please enter a valid mobile number or e-mail address.');

export const app: Area = {
  folder: __dirname,
  resolvers: { Subscription: { appStatus: { subscribe: () => listen('appStatus', status()) } } },
  routes: [
    route('GET /app/status', undefined, () => ({ success: true, data: world.appStatus })),
    route('POST /app/open-beta/register', WaitlistEntry, ({ body }) => {
      const [kind, entry] = 'emailAddress' in body ? ['Email address', body.emailAddress] : ['Mobile number', body.mobileNumber.number];
      // Signing up twice is a success too, and adds no second entry.
      if (world.waitlist.includes(entry) || world.accounts[entry]?.profile) return { success: true, message: `${kind} already registered`, errorMessage: '' };
      world.waitlist.push(entry);
      return { success: true, message: 'Registered', errorMessage: '' };
    }),
    route('GET /store/android', undefined, () => new Reply(storePage('Android', world.storeVersion))),
    route('GET /store/ios/:id', undefined, () => new Reply(storePage('iOS', world.storeVersion))),
    route('GET /store/lookup', undefined, ({ query }) => ({ results: query.get('id') === STORE_ID ? [{ version: world.storeVersion }] : [] })),
    route('GET /avatars/api', undefined, ({ query }) => new Reply(initialsPicture(query), 'image/svg+xml')),
    route('GET /website', undefined, () => new Reply(websitePage(''))),
    route('GET /website/:page', undefined, ({ params }) => new Reply(websitePage(params.page))),
    route('GET /website/content/:page', undefined, ({ params }) => new Reply(websitePage(params.page))),
  ],
  seed: () => ({
    appStatus: { appStatus: 'production', maintenance: false, openBetaRegistration: true },
    storeVersion: '1.0.0',
    waitlist: [],
  }),
  // Compares contents, so putting an equal status in place of the old one publishes nothing.
  changed(before) {
    if (!isDeepStrictEqual(before.appStatus, world.appStatus)) publish('appStatus', status());
  },
};
