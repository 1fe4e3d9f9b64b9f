import { isStoreVersionNewer, readAppStatus } from './AppStatusApi';

type Answers = {
  /** Whether the store has a newer version of the app. */
  isOutdated: Promise<boolean>;
  /** The backend's status has arrived in `AppStatusStore`, or won't. */
  status: Promise<void>;
};

const ask = (): Answers => ({ isOutdated: isStoreVersionNewer(), status: readAppStatus() });

let early: Answers | undefined;

/** Asks before anything is drawn: the answers are on their way while the app loads. */
export const askEarly = () => void (early = ask());

/** What decides where a start leads. Every start has answers of its own. */
export function startAnswers(): Answers {
  const answers = early ?? ask();
  early = undefined;
  return answers;
}
