import { proxy } from 'valtio';

export type Question = {
  title: string;
  message: string;
  /** One or two, the one that is advised first. */
  answers: readonly string[];
};

const store = proxy<{ open: Question | null }>({ open: null });
let tell: (answer: string | undefined) => void = () => {};

/** A question over any screen that closes by itself once there is nothing left to ask, which the phone's own alerts can't. */
export const QuestionStore = {
  store,
  /** Gives the answer; nothing when the signal came first. */
  ask: (question: Question, signal: AbortSignal): Promise<string | undefined> =>
    new Promise((resolve) => {
      tell(undefined);
      const mine = (answer: string | undefined) => {
        if (tell !== mine) return;
        store.open = null;
        tell = () => {};
        resolve(answer);
      };
      tell = mine;
      store.open = question;
      signal.addEventListener('abort', () => mine(undefined));
    }),
  /** What is asked has changed meanwhile. */
  reword: (question: Question): void => void (store.open && (store.open = question)),
  answer: (answer: string): void => tell(answer),
};
