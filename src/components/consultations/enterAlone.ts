import { navigationRef } from '../../navigation/navigationRef';
import { isInOtherRoom } from '../../navigation/rooms';
import { QuestionStore } from '../../stores/QuestionStore';

const LEAVE = 'Leave it';

/** Nobody is in two consultations at once: whoever is in another one is asked before they `enter`, which leaves that once the way is known. */
export async function enterAlone(eventId: string, enter: () => unknown): Promise<void> {
  if (!isInOtherRoom(eventId)) return void enter();
  // The other one's call may begin or end meanwhile: then its page comes, and there is nothing left to ask.
  const end = new AbortController();
  const stop = navigationRef.addListener('state', () => end.abort());
  const question = {
    title: 'You are still in another consultation',
    message: 'Leave it to enter this one? You will find it in Activities.',
    answers: ['Stay', LEAVE],
  } as const;
  const answer = await QuestionStore.ask(question, end.signal);
  stop();
  if (answer === LEAVE) enter();
}
