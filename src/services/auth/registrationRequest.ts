import { AuthService } from '../AuthService';
import { NotSent } from '../failure';

/** The tokens of the one-time code have run out: only another code helps. */
export class NotVerified extends NotSent {
  constructor() {
    super('Your verification has expired. Please verify your mobile number again.');
  }
}

/** It takes the place of the client's own, which shares no questions either. */
type Context = { headers: { authorization: string; type: 'registration' }; queryDeduplication: false };

/**
 * Every request of somebody who has no account yet. It goes out with the tokens that the one-time code earned,
 * renewed first; a session that the phone still holds belongs to somebody else and never stands in for them.
 */
export async function registrationRequest<T>(send: (context: Context) => Promise<T>): Promise<T> {
  const { refreshToken } = await AuthService.getTempToken();
  const authorization = await AuthService.getUpdatedTempToken(refreshToken);
  if (!authorization) throw new NotVerified();
  return send({ headers: { authorization, type: 'registration' }, queryDeduplication: false });
}
