import { insist } from '../../utils/flow';
import { failureKind, NotSent, within } from '../failure';

const PATIENCE = 30_000;

export const NOTHING_PAID = 'Nothing has been paid this time: please try again.';

/** What a payment has to know before it begins. A bad line is tried again; whoever has just pressed "Pay" reads then that nothing came of it. */
export const beforePaying = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  within(PATIENCE, insist(ask)).catch((failure) => {
    throw failureKind(failure) === 'refused' ? failure : new NotSent(`We got no answer. ${NOTHING_PAID}`);
  });
