/*
 * Renders SubscribeUser against a test backend and checks what it shows for a list, an empty
 * result and a failure. The helpers build complete plan records, answer the pending request and
 * collect the texts on the screen. Each test starts with show, which leaves the component with its
 * first answer.
 */
import { act, render, screen } from '@testing-library/react-native';

import { appState } from '../../../platform/appState';
import { testBackend } from '../../../services/live/testBackend';
import { SubscribeUser } from './SubscribeUser';

// Only these two hooks are replaced; the screen counts as focused, and navigating does nothing.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: jest.fn() }),
  useIsFocused: () => true,
}));

const OFFER = 'VeloraPlus Subscription';
/**
 * Negative days lie in the past: inDays(-1) is this time yesterday.
 */
const inDays = (days: number) => new Date(Date.now() + days * 24 * 3_600_000).toISOString();
/** The cache wants every field that was asked for. */
const nothingElse = (fields: string) => Object.fromEntries(fields.split(' ').map((field) => [field, null]));
const ofStatus = nothingElse('id code refunded emrClosed pending deleted success failed');
const ofPlan = nothingElse(
  'tagline description preTerminationFee retailOffer dependents discountTariffs discountPeriod recurringTariffs recurringPeriod lockInPeriod ' +
    'benefits vouchers prerequisitePlans status createdAt currentSnapshot',
);
const ofSubscription = nothingElse(
  'isLegacy userDetailId correlator recurringPaymentId nextAction retryCount retryDays trialDate subscribeDate activateDate ' +
    'unsubscribeDate suspendDate resumeDate campaign referrer channel unsubscribeChannel tokenId authenticationId',
);
/**
 * By default a plan is active, runs out in nine days and has its next bill on that same day.
 */
const plan = (id: number, name: string, description = 'Active', expiry = inDays(9)) => ({
  __typename: 'UserSubscription',
  ...ofSubscription,
  id,
  expiry,
  nextDate: expiry,
  status: { __typename: 'RecordStatus', ...ofStatus, description },
  subscriptionPlan: { __typename: 'SubscriptionPlan', ...ofPlan, id, name },
});

async function show(answer: object[] | 'failure') {
  const server = testBackend();
  render(<SubscribeUser />, { wrapper: server.wrapper });
  const request = server.last('subscriptionPlansCurrent');
  // Inside act, so that the updates caused by the answer are done before a test looks at the
  // screen.
  await act(async () => (answer === 'failure' ? request.fail() : request.answer(answer)));
  return server;
}

const shown = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ props }) => props.children);

test('the newest plan comes first, without those that were cancelled; one that ran out is due, if a bill follows', async () => {
  // The answer's order is A, B, C, D. B is dropped and the rest reversed, which gives D, C, A. C
  // and D both ran out yesterday, but D has no nextDate, so 'Bill Due' appears once.
  await show([plan(1, 'Plan A'), plan(2, 'Plan B', 'Cancelled'), plan(3, 'Plan C', 'cancelled', inDays(-1)), { ...plan(4, 'Plan D', 'Active', inDays(-1)), nextDate: null }]);
  expect([shown(/^Plan/), shown(/Bill Due/).length, shown(new RegExp(OFFER)).length]).toEqual([['Plan D', 'Plan C', 'Plan A'], 1, 0]);
});

test.each([
  ['nobody holds a plan', [plan(2, 'Plan B', 'Cancelled')], 1],
  ['nobody knows', 'failure', 0],
] as const)('a plan is offered only when surely none is there: %s', async (_, answer, offers) => {
  await show(answer as object[] | 'failure');
  // Offer and retry exclude each other: an answer without a running plan gives [1, 0], a failure
  // gives [0, 1].
  expect([shown(new RegExp(OFFER)).length, shown(/^Try again$/).length]).toEqual([offers, 1 - offers]);
});

test('a plan that could not be read at first shows without a press', async () => {
  jest.spyOn(appState, 'isActive').mockReturnValue(true);
  const server = await show('failure');
  // Nothing was pressed after the failure, so the request answered here must have been sent by the
  // component itself.
  await act(async () => server.last('subscriptionPlansCurrent').answer([plan(1, 'Plan A')]));
  await screen.findByText('Plan A');
});
