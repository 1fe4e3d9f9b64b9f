/*
 * Checks that events and the user's id reach AppsFlyer only when tracking has been allowed.
 * Attribution runs as the real module over a mocked SDK, so the counts on the SDK show what got
 * through. Each case starts the services, asks for permission and then reports one event and one
 * user.
 */
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import appsFlyer from 'react-native-appsflyer';

import { attribution } from '../platform/attribution';
import { settings } from '../services/settings';
import { askForPermissions, startOutsideServices } from './outsideServices';

jest.unmock('../platform/attribution');
jest.mock('expo-tracking-transparency');
jest.mock('react-native-appsflyer', () => ({
  onAppOpenAttribution: jest.fn(), onDeepLink: jest.fn(), initSdk: jest.fn(async () => ''), logEvent: jest.fn(async () => ''),
  setCustomerUserId: jest.fn(), stop: jest.fn(),
}));
jest.mock('../platform/crashReports', () => ({ crashReports: { log: jest.fn(), enable: jest.fn() } }));
jest.mock('../platform/notifications', () => ({ notifications: { showInForeground: jest.fn(), askPermission: jest.fn() } }));
test.each([
  ['allowed before', 'granted', 'granted', 1],
  ['allowed now', 'undetermined', 'granted', 1],
  ['refused now', 'undetermined', 'denied', 0],
  ['refused before', 'denied', 'denied', 0],
])('tracking %s', async (_answer, before, after, sent) => {
  // Clears the counts of the case before but keeps the mocked implementations, so 0 or 1 counts
  // this case alone.
  jest.clearAllMocks();
  // Shared by both mocks: asking sets it to the answer, and later reads see that. In "allowed now"
  // it goes from undetermined to granted, and one call is expected.
  let status = before;
  jest.mocked(getTrackingPermissionsAsync).mockImplementation(async () => ({ status }) as never);
  jest.mocked(requestTrackingPermissionsAsync).mockImplementation(async () => ({ status: (status = after) }) as never);
  Object.assign(settings, { APPSFLYER_DEV_KEY_IOS: 'key', APPSFLYER_DEV_KEY_ANDROID: 'key' });
  startOutsideServices();
  await askForPermissions();
  attribution.event('home', {});
  attribution.setUser('user-1');
  expect(appsFlyer.logEvent).toHaveBeenCalledTimes(sent);
  expect(appsFlyer.setCustomerUserId).toHaveBeenCalledTimes(sent);
});
