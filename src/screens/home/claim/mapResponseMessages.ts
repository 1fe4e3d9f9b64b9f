/*
 * Turns a message of the voucher service into the text that a person reads. Both the incoming
 * message and the known ones are reduced to a key of letters and blanks, and the first row with an
 * equal key gives the text.
 */
import { settings } from '../../../services/settings';

const LATER = 'We are currently unable to process vouchers. Please try again after a short while.';
/**
 * A function, as the table is, so that the settings are read at the time of a call and not when
 * the module loads.
 */
const contact = () => `Error processing this voucher. Please contact ${settings.SUPPORT_EMAIL} for assistance.`;

/**
 * Exported because useClaim compares the mapped text with it to recognise a code that was used
 * before.
 */
export const USED = 'Voucher has already been claimed.';

/** What the voucher service says, and what the person reads. */
const table = (): [service: string, person: string][] => [
  [
    `We apologize that you could not activate your health plan. You may reach out via hotline ${settings.SUPPORT_HOTLINE} or via messenger at ${settings.SUPPORT_MESSENGER_URL} so we can assist you`,
    contact(),
  ],
  ['There is something wrong in VLR API', LATER],
  ['There is something wrong in 711 api', LATER],
  ['You have exceeded the maximum number of attempts to input a valid voucher code.', 'Too many invalid attempts detected. You may try again after 24 hours.'],
  ["We apologize that your voucher cannot be activated now.  We will process it within the next 24 hours once it's ready.", contact()],
  ['Sorry, you currently have an existing active health plan', `${contact()} `],
  ['Sorry, the voucher code you entered has expired.', 'Voucher code has already expired.'],
  ['Sorry, your voucher code is invalid', 'Voucher code entered is not valid. Please try again.'],
  ['Sorry, you have already used the entered voucher code', USED],
];

/** The service changes its punctuation and its numbers; letters and blanks tell its messages apart. */
const keyOf = (text: string) => text.replace(/[^A-Za-z ]/g, '').toLowerCase();

export function mapResponseMessages(message: string | null | undefined): string {
  const key = keyOf(message ?? '');
  // The whole key must be equal, not a part of it. "SORRY, YOUR VOUCHER CODE IS INVALID!!" becomes
  // "sorry your voucher code is invalid" and finds its row; null becomes an empty key, which no
  // row has, and gets LATER.
  return table().find(([service]) => keyOf(service) === key)?.[1] ?? LATER;
}
