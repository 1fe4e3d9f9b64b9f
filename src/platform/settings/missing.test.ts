/*
 * Checks which settings a release is said to lack, starting from the real defaults.
 */
import defaults from '../../../settings.json';
import { missingAddresses } from './missing';

/**
 * Whatever the defaults lack gets a web address here, so `whole` lacks nothing and each case takes
 * away just what it names.
 */
const whole = { ...defaults, ...Object.fromEntries(missingAddresses(defaults).map((name) => [name, 'https://backend.example'])) };

test.each([
  ['none', {}, []],
  ['the backend’s', { GRAPHQL_URL: '/graphql' }, ['GRAPHQL_URL']],
  ['the card gateway’s, and the chat', { CARD_GATEWAY_URL: '', SENDBIRD_APPID: '' }, ['CARD_GATEWAY_URL', 'SENDBIRD_APPID']],
])('a release lacks %s', (_what, given, names) => {
  // The support user's two stay empty in every build.
  expect(whole.SENDBIRD_SUPPORT_USER_ID + whole.SENDBIRD_SUPPORT_ACCESS_TOKEN).toBe('');
  expect(missingAddresses({ ...whole, ...given })).toEqual(names);
});
