/*
 * Checks which text a person reads for a message of the voucher service, through changes of case,
 * punctuation, numbers and blanks, and for unknown or missing messages.
 */
import { mapResponseMessages } from './mapResponseMessages';

const LATER = 'We are currently unable to process vouchers. Please try again after a short while.';

// Columns: the name of the case, the service's message, the text expected. The two rows about 24
// hours differ in one blank after "now.", which alone decides between the contact text and the
// fallback.
test.each([
  ['in capitals', 'SORRY, YOUR VOUCHER CODE IS INVALID!!', 'Voucher code entered is not valid. Please try again.'],
  ['with another number', 'There is something wrong in 24 api', LATER],
  ['with its two blanks', "We apologize that your voucher cannot be activated now.  We will process it within the next 24 hours once it's ready.", 'Error processing this voucher. Please contact support@veloramd.example for assistance.'],
  ['with one of them', "We apologize that your voucher cannot be activated now. We will process it within the next 24 hours once it's ready.", LATER],
  ['unknown', 'Ouch', LATER],
  ['missing', null, LATER],
])('a message %s', (_, message, expected) => expect(mapResponseMessages(message)).toBe(expected));
