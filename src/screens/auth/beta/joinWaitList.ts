/*
 * Posts a contact to the registration endpoint, wrapping the callback-style _fetch in a promise,
 * and sends once more if the first call fails. A second failure rejects to the caller.
 */
import { _fetch } from '../../../services/AppStatusApi';
import type { MobileNumberData } from '../../../services/auth/types';
import { Refused } from '../../../services/failure';

type Reply = { success: boolean; message?: string; errorMessage?: string };

const KNOWN = 'Mobile number already registered';

/** Puts a number or an address on the waitlist; whatever keeps it off the list is an error. */
export async function joinWaitList(contact: { mobileNumber: MobileNumberData } | { emailAddress: string }): Promise<void> {
  const send = () =>
    new Promise<Reply>((resolve, reject) => {
      _fetch<Reply>({ url_path: '/open-beta/register', method: 'POST', payload: contact, onSuccess: resolve, onError: reject });
    });
  let answerLost = false;
  const reply = await send().catch(() => {
    answerLost = true;
    return send();
  });
  // The first call may have registered the number before its answer was lost, so KNOWN on the
  // second counts as joined; on a first answer it is refused.
  if (answerLost && reply.message === KNOWN) return;
  if (reply.success !== true || reply.message === KNOWN) throw new Refused(reply.errorMessage || reply.message);
}
