import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { showAlert } from '../../../platform/alert';
import { isAtTime } from '../../../services/consultations/begunBefore';
import type { BegunConsultation } from '../../../services/consultations/reservation';
import { kindOf } from '../../../services/consultations/services';
import { isConsultationOpen } from '../../../services/consultations/waiting';
import { formatDate, isSameMoment } from '../../../utils/dates';

type Answer = 'back' | 'another' | 'neither';

type Asked = {
  service: string | null | undefined;
  /** The chosen time, of a booking. */
  schedule?: string;
  /** It is for another patient, and doesn't take the place of what the same form has sent: two people may be ill. */
  isForAnother?: boolean;
};

/**
 * What whoever asks for a consultation is asked about the one that they have paid, or begun to pay, before. `isOther`: it
 * isn't what they ask for now. "none": it is simply gone on with. "later": the checkout of a second one says what this phone's
 * card is being charged. A booked time can't be sold twice.
 */
export function whichQuestion({ event, money, isRead }: BegunConsultation, isOther: boolean, { service, schedule, isForAnother }: Asked): 'none' | 'later' | keyof typeof questions {
  const isForLater = kindOf(service) === 'scheduled';
  if (money !== 'captured') {
    const isMoving = money === 'awaited' || money === 'inDoubt';
    if (!isAtTime(event, service, schedule) || (isForAnother && !isForLater)) return isMoving && !isRead ? 'later' : 'besides';
    if (!isOther) return 'none';
    return isMoving ? money : 'begun';
  }
  if (!isForLater && isConsultationOpen(event, event.start)) return isRead || isOther ? 'stillOpen' : 'none';
  if ((isForLater || kindOf(event.service) === 'scheduled') && !isSameMoment(event.start, schedule)) return 'otherTime';
  return isOther ? 'paid' : 'none';
}

const ask = (title: string, message: string, back: string, another?: string): Promise<Answer> =>
  new Promise((resolve) => {
    const goBack = { text: back, onPress: () => resolve('back') };
    const notNow = { text: 'Not now', style: 'cancel', onPress: () => resolve('neither') } as const;
    showAlert({ title, message, buttons: another ? [goBack, { text: another, onPress: () => resolve('another') }, notNow] : [notNow, goBack] });
  });

const timeOf = ({ start, createdAt }: ConsultationEvent) => formatDate(start ?? createdAt, 'MMMM D, YYYY h:mm A');

/** `about`: for whom it is, and why. */
export const questions = {
  /**
   * For whoever asks for what they have paid: they may still wait for its doctor, have left its room by a slip, or be done
   * while the doctor still writes.
   */
  stillOpen: (event: ConsultationEvent, about: string): Promise<Answer> =>
    ask(
      'Your consultation is still open',
      `It is paid, and was booked for ${timeOf(event)}. ${about} You can go back to it at no further cost, or book another one.`,
      'Go back to it',
      'Book another one',
    ),
  /** Both may be wanted, or the first may have been for the wrong patient or time. */
  besides: (event: ConsultationEvent, about: string): Promise<Answer> =>
    ask(
      'You have begun to pay for another consultation',
      `Its time is ${timeOf(event)}. ${about} You can go on to it, or send what you have just filled in as a second request. You may be charged for both then.`,
      'Go on to it',
      'Send a second request',
    ),
  /** Nothing ends under a charge that is on its way. */
  awaited: (_: ConsultationEvent, about: string): Promise<Answer> =>
    ask(
      'Your earlier payment is being confirmed',
      `You have begun to pay by card for a consultation like this one. ${about} We can’t tell yet whether that went through, so nothing new has been sent. Please try again in a few minutes, or go on to the earlier one.`,
      'Go on to it',
    ),
  inDoubt: (_: ConsultationEvent, about: string): Promise<Answer> =>
    ask(
      'You have begun to pay for this consultation',
      `${about} We can’t tell whether that payment will go through. You can go on to it, or send what you have just filled in as a new request in its place: the earlier payment may still charge you then.`,
      'Go on to it',
      'Send a new request',
    ),
  /** For whoever has come back from a wallet's page to correct what they wrote. Only they know whether they have paid there. */
  begun: (_: ConsultationEvent, about: string): Promise<Answer> =>
    ask(
      'You have begun to pay for this consultation',
      `${about} If you have paid already, go on to it. If not, you can send what you have just filled in as a new request in its place: then please don’t finish the earlier payment.`,
      'Go on to it',
      'Send a new request',
    ),
  /** For whoever hasn't read yet that it is paid, or has only just heard of it. */
  otherTime: (event: ConsultationEvent, about: string): Promise<Answer> =>
    ask('You have paid for another time already', `It is ${timeOf(event)}. ${about} You can go on to it, or book the new one as well.`, 'Go on to it', 'Book the new one'),
  paid: (_: ConsultationEvent, about: string): Promise<Answer> =>
    ask('You have paid for this consultation already', `${about} What you have just filled in isn’t sent.`, 'Go on to it'),
};
