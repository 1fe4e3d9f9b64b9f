import { AuthService } from '../AuthService';
import { confirmed, failureKind, NotKnown } from '../failure';
import type { MobileNumberData } from './types';

/** Nobody can tell which MPIN the account has now. */
class EitherMpin extends NotKnown {
  override message = 'No answer came: either your old or your new MPIN works now. Please try again.';
}

/**
 * Gives the account a new MPIN. Twice does no harm, so it is sent once more after a lost answer. It is never tried to
 * find out: the backend counts wrong tries, and locks.
 */
export async function replaceMpin(mobileNumber: MobileNumberData, pin: string): Promise<void> {
  // The questions before may have taken longer than an access token lives.
  await AuthService.refreshTokens();
  const send = async () => void confirmed(await AuthService.updateMPIN(mobileNumber, pin));
  await send().catch((failure) => {
    if (failureKind(failure) !== 'unanswered') throw failure;
    // Whatever is said to the second: the first may have worked.
    return send().catch(() => {
      throw new EitherMpin();
    });
  });
}
