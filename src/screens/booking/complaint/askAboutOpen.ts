import { showAlert } from '../../../platform/alert';

/** For whoever asks for the same again: they may have left its room by a slip, or be done while the doctor still writes. */
export const askAboutOpen = (reason: string): Promise<'back' | 'another' | 'neither'> =>
  new Promise((resolve) =>
    showAlert({
      title: 'Your consultation is still open',
      message: `Its reason is “${reason}”. You can go back to it at no further cost, or book another one.`,
      buttons: [
        { text: 'Go back to it', onPress: () => resolve('back') },
        { text: 'Book another one', onPress: () => resolve('another') },
        { text: 'Not now', style: 'cancel', onPress: () => resolve('neither') },
      ],
    }),
  );
