/*
 * Checks the label and the missing part that payButton gives for a table of checkouts, each a
 * small change to one that can be paid. Several rows pin down the order of the checks.
 */
import { type CheckoutFacts, payButton } from './checkoutState';

/**
 * Nothing is missing here, so what a row reports comes from its own change: the method "CARD" with
 * the tokenId still null gives "method".
 */
const ready: CheckoutFacts = { kind: 'scheduled', price: 'known', total: 500, verifiedEmail: true, method: 'PH_GCASH', tokenId: null };

test.each<[string, Partial<CheckoutFacts>, string, string | undefined]>([
  ['everything is there', {}, 'Pay & Confirm', undefined],
  ['whoever is on duty is confirmed, not paid', { kind: 'general' }, 'Confirm', undefined],
  ['a new price is on its way: the old one can’t be paid', { price: 'asking' }, 'Please wait...', 'price'],
  ['the new price failed: the old one still can’t be paid', { price: 'failed' }, 'Pay & Confirm', 'price'],
  ['no price was ever read: that is not free', { total: undefined, method: null }, 'Pay & Confirm', 'price'],
  ['nothing is due: no method is needed', { total: 0, method: null }, 'Pay & Confirm', undefined],
  ['an unverified address stops also what is free', { total: 0, verifiedEmail: false }, 'Pay & Confirm', 'email'],
  ['an address that nobody could read isn’t verified', { verifiedEmail: undefined }, 'Pay & Confirm', 'email'],
  ['no method', { method: null }, 'Pay & Confirm', 'method'],
  ['a card without a card', { method: 'CARD' }, 'Pay & Confirm', 'method'],
  ['a card', { method: 'CARD', tokenId: 'tok-1' }, 'Pay & Confirm', undefined],
])('%s', (_, facts, label, missing) => {
  // A row without a missing part spreads undefined, which adds no key to the expected object.
  expect(payButton({ ...ready, ...facts })).toEqual({ label, ...(missing && { missing }) });
});
