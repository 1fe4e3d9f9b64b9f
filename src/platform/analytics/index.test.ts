/*
 * Runs the real module against a mocked Firebase package and checks the event names that reach it.
 */
import { logEvent } from '@react-native-firebase/analytics';

const { analytics } = jest.requireActual<typeof import('./index')>('./index');

jest.mock('@react-native-firebase/analytics', () => ({ getAnalytics: jest.fn(), logEvent: jest.fn() }));

// A run of other characters becomes one underscore, so ", " and " & " give one each; apostrophes
// vanish, and the last name is cut at 40 characters.
test.each([
  ['home_search_button', 'home_search_button'],
  ['Pharmacy_women’s_health_category', 'Pharmacy_womens_health_category'],
  ['Medcat_cough, cold & flu', 'Medcat_cough_cold_flu'],
  ['concierge_plan_payment_successful_notification', 'concierge_plan_payment_successful_notifi'],
])('the event %s is sent as %s', (name, sent) => {
  analytics.event(name, {});
  expect(jest.mocked(logEvent).mock.lastCall?.[1]).toBe(sent);
});
