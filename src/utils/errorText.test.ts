/*
 * Runs `errorText` over failures of different origin and compares the exact words. Each goes
 * through the search in `find`, which ends in a readable message, the network text or, when no
 * part is usable, the fallback.
 */
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';

import { errorText } from './errorText';

/**
 * Both texts repeat constants that `errorText.ts` doesn't export, so a change there is needed
 * here, too.
 */
const network = 'Network Error try again later';
const unknown = 'Something went wrong. Please try again.';

/**
 * The engine itself makes the error, so its real wording is tested. Work that doesn't throw hands
 * back its result.
 */
function thrownBy(work: () => unknown): unknown {
  try {
    return work();
  } catch (error) {
    return error;
  }
}

/**
 * Its status code decides, before any message is read.
 */
const badGateway = new ServerError('Response not successful: Received status code 502', {
  response: new Response('<html>', { status: 502 }),
  bodyText: '<html>',
});

// The wrapped failure's empty message counts as unreadable, so the search goes on to `cause`.
it.each<[string, unknown, string]>([
  ['a message of ours', 'The mailbox is full', 'The mailbox is full'],
  ['the text form of an error', String(new Error('Wrong code')), 'Wrong code'],
  ['a reply of the sign-in service', { success: false, errorMessage: 'Incorrect MPIN', message: '' }, 'Incorrect MPIN'],
  ['the backend’s own message', new CombinedGraphQLErrors({ errors: [{ message: 'Voucher has expired' }] }), 'Voucher has expired'],
  ['a wrapped failure', new Error('', { cause: new Error('Voucher has expired') }), 'Voucher has expired'],
  ['no connection on a phone', new TypeError('Network request failed'), network],
  ['no connection in a browser', new TypeError('Failed to fetch'), network],
  ['a proxy’s error page', badGateway, network],
  ['a page where JSON was due', thrownBy(() => JSON.parse('<html>')), network],
  ['a request given up', Object.assign(new Error('This operation was aborted'), { name: 'AbortError' }), network],
  ['a fault in the code', thrownBy(() => (undefined as unknown as { a: string }).a), unknown],
  ['a code', new Error('RELOGIN_NEEDED'), unknown],
  ['a request that a sign-out cut off', new Error('An error occurred! For more details, see https://go.apollo.dev/c/err#1'), unknown],
  ['JSON', '{"code":500}', unknown],
  ['an empty object', {}, unknown],
  ['nothing', undefined, unknown],
])('says %s in words', (_, failure, text) => expect(errorText(failure)).toBe(text));
