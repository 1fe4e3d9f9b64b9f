import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { showAlert } from '../../../platform/alert';
import { formatDate } from '../../../utils/dates';

/**
 * For whoever asks for the same again: they may still wait for its doctor, have left its room by a slip, or be done while
 * the doctor still writes.
 */
export const askAboutOpen = ({ start, createdAt }: ConsultationEvent, itsReason: string): Promise<'back' | 'another' | 'neither'> =>
  new Promise((resolve) =>
    showAlert({
      title: 'Your consultation is still open',
      message: `You booked it for ${formatDate(start ?? createdAt, 'MMMM D, YYYY h:mm A')}. ${itsReason} You can go back to it at no further cost, or book another one.`,
      buttons: [
        { text: 'Go back to it', onPress: () => resolve('back') },
        { text: 'Book another one', onPress: () => resolve('another') },
        { text: 'Not now', style: 'cancel', onPress: () => resolve('neither') },
      ],
    }),
  );
