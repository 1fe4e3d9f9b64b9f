/*
 * Checks the wording of the question about an earlier payment: which answer comes first, and what
 * the message warns of. Each row changes one open GCash payment of 100 pesos and sets the amount
 * and method of the present order. The chosen method and ID card are read from shared stores, so
 * they are set before questionAbout runs.
 */
import { IdCardStore } from '../../stores/IdCardStore';
import { PaymentStore } from '../../stores/PaymentStore';
import { questionAbout } from './payAgainQuestion';
import type { PaymentOrder } from './paymentOrder';
import type { FoundPayment } from './readPayment';

/** For 100 pesos on GCash's page, which the person has left. */
const left: FoundPayment = { paymentId: 'p', outcome: 'page', amount: 100, method: 'PH_GCASH' };
/**
 * The test's card number begins with 4, which nameOf turns into VISA.
 */
const instead = 'Pay by VISA instead';

// After the title come the changes to `left`, the amount due now, the method chosen now, both
// answers with the advised one first, and words from the message.
test.each<[string, Partial<FoundPayment>, number, 'PH_GCASH' | 'CARD', [string, string], string]>([
  ['nothing has changed', {}, 100, 'PH_GCASH', ['Go on with it', 'Pay again'], 'could charge you twice'],
  ['only the way to pay', {}, 100, 'CARD', ['Go on with GCash', instead], 'If you have paid it already'],
  ['nobody knows how it was to be paid', { method: null }, 100, 'CARD', ['Go on with it', 'Pay again'], 'could charge you twice'],
  ['nothing is due any more', {}, 0, 'CARD', ['Pay again', 'Go on with it'], 'Leave it'],
  ['another address, and it was cheaper', { change: 'order' }, 130, 'PH_GCASH', ['Pay again', 'Go on with it'], 'You have changed your order since'],
  ['another address, by card', { change: 'order' }, 100, 'CARD', [instead, 'Go on with GCash'], 'unless you have paid it already'],
  ['an ID is missing: it was cheaper', { change: 'discount' }, 120, 'PH_GCASH', ['Go on with it', 'Pay again'], 'It is for ₱100.00, not for ₱120.00.'],
  ['an ID was chosen since, whose discount comes later', { change: 'discount' }, 100, 'PH_GCASH', ['Pay again', 'Go on with it'], 'as it was before'],
  ['a code makes it cheaper now', { change: 'discount' }, 90, 'PH_GCASH', ['Pay again', 'Go on with it'], 'Leave it'],
  ['it would buy more', { change: 'more' }, 50, 'CARD', [instead, 'Not now'], 'items that you don’t order now'],
  ['another address, and its page has just run out', { outcome: 'pageOver', change: 'order' }, 100, 'PH_GCASH', ['Pay again', 'Wait'], 'You have changed your order since'],
  ['its page has just run out', { outcome: 'pageOver' }, 100, 'PH_GCASH', ['Wait', 'Pay again'], 'wait a little'],
  ['its card has been on its way for long, and the address is another one', { outcome: 'inDoubt', method: 'CARD', change: 'order' }, 100, 'CARD', ['Not now', 'Pay again'], 'could charge you twice'],
])('whoever has an earlier payment is advised: %s', (what, earlier, amount, method, answers, words) => {
  if (method === 'CARD') PaymentStore.setTokenizedCard({ tokenId: 't', maskedCardNumber: '411111XXXXXX1111' });
  else PaymentStore.setPaymentMethod(method);
  // The chosen ID matters where the change is 'discount' and both amounts are 100: hasNewId
  // becomes true and “Pay again” comes first. Without it the same row would advise to go on with
  // the earlier payment.
  IdCardStore.setSelectedIdCard(what.startsWith('an ID was chosen') ? ({ _id: 'senior' } as never) : null);
  const question = questionAbout({ ...left, ...earlier }, { amount, service: 'pharmacy' } as PaymentOrder);
  expect([question.answers, question.message]).toEqual([answers, expect.stringContaining(words)]);
});
