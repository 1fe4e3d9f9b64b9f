import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { showAlert } from '../../../platform/alert';
import { formatDate } from '../../../utils/dates';

type Answer = 'back' | 'another' | 'neither';

const ask = (title: string, message: string, back: string, another: string): Promise<Answer> =>
  new Promise((resolve) =>
    showAlert({
      title,
      message,
      buttons: [
        { text: back, onPress: () => resolve('back') },
        { text: another, onPress: () => resolve('another') },
        { text: 'Not now', style: 'cancel', onPress: () => resolve('neither') },
      ],
    }),
  );

/**
 * For whoever asks for what they have paid: they may still wait for its doctor, have left its room by a slip, or be done
 * while the doctor still writes.
 */
export const askAboutOpen = ({ start, createdAt }: ConsultationEvent, itsReason: string): Promise<Answer> =>
  ask(
    'Your consultation is still open',
    `You booked it for ${formatDate(start ?? createdAt, 'MMMM D, YYYY h:mm A')}. ${itsReason} You can go back to it at no further cost, or book another one.`,
    'Go back to it',
    'Book another one',
  );

/** For whoever has come back from a wallet's page to correct what they wrote. Only they know whether they will still pay there. */
export const askAboutBegun = (itsReason: string): Promise<Answer> =>
  ask(
    'You have begun to pay for this consultation',
    `${itsReason} You can go on to it, or send what you have just filled in as a new request. Then please don’t finish the earlier payment: you would pay twice.`,
    'Go on to it',
    'Send a new request',
  );
