/*
 * Keeps one WebSocket to an address and sends numbered questions over it; an answer finds its
 * question again by that number. A fresh socket first has to get its greeting answered, and until
 * then `ask` holds questions back. When the socket closes, the questions still open fail and a
 * timer is set for the next try, unless the line was closed for good. Going offline or to the
 * background hangs up; coming back online or to the front tries again at once.
 */
import { NotSent, Refused, Unanswered } from '../../services/failure';
import { appState } from '../appState';
import { connection } from '../connection';

/** Nobody waits longer for an answer, or for the line to come back. */
const PATIENCE = 10_000;
const LONGEST_PAUSE = 10_000;

type Sent = { id?: number; result?: unknown; error?: string; status?: number };

type Question = { resolve: (answer: never) => void; reject: (failure: Error) => void };

type Options = {
  address: string;
  /** What every new socket says first; the line gives the answer to the first one. */
  greeting: object;
  onEvent: (event: object) => void;
  onBreak: () => void;
  /** The line is back after a break. */
  onReturn: () => void;
};

export type Line = {
  greeted: unknown;
  ask: <Answer>(name: string, args?: object) => Promise<Answer>;
  close: () => void;
};

/** Questions and events over one socket, which comes back by itself. While the app lies in the background it rests. */
export async function openLine({ address, greeting, onEvent, onBreak, onReturn }: Options): Promise<Line> {
  const questions = new Map<number, Question>();
  let waiting: (() => void)[] = [];
  let socket: WebSocket | undefined;
  let isReady = false;
  let isClosed = false;
  let count = 0;
  let tries = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  // Sends without looking at `isReady`, which the greeting needs: `ask` would wait for a readiness
  // that only the greeting's answer brings. Whichever way a question ends, `end` stops its timer
  // and forgets its id, so a late answer finds nobody and is dropped.
  function put<Answer>(name: string, args: object): Promise<Answer> {
    const id = ++count;
    return new Promise<Answer>((resolve, reject) => {
      const timer = setTimeout(() => reject(new Unanswered()), PATIENCE);
      const end = () => {
        clearTimeout(timer);
        questions.delete(id);
      };
      questions.set(id, {
        resolve: (answer) => (end(), resolve(answer)),
        reject: (failure) => (end(), reject(failure)),
      });
      // A line that is closing takes nothing more.
      if (socket?.readyState === WebSocket.OPEN) socket.send(JSON.stringify({ id, name, args }));
      else questions.get(id)?.reject(new NotSent());
    });
  }

  function hear({ data }: MessageEvent) {
    const sent = JSON.parse(String(data)) as Sent;
    if (sent.id === undefined) return onEvent(sent);
    // An error without a status counts as 400 and so as refused. From 500 on it is unknown whether
    // the request took effect, hence `Unanswered`.
    const { error, status = 400 } = sent;
    if (error === undefined) questions.get(sent.id)?.resolve(sent.result as never);
    else questions.get(sent.id)?.reject(status >= 500 ? new Unanswered(status) : new Refused(error));
  }

  function open(): Promise<unknown> {
    clearTimeout(retry);
    return new Promise((resolve, reject) => {
      const mine = new WebSocket(address);
      // Covers the opening and the greeting together: a socket that isn't greeted within this time
      // is closed, and `onclose` does the rest.
      const timer = setTimeout(() => mine.close(), PATIENCE);
      socket = mine;
      mine.onmessage = hear;
      mine.onclose = () => {
        reject(new NotSent());
        // A socket that has been replaced must not take down the one that came after it.
        if (mine === socket) lose();
      };
      mine.onopen = async () => {
        try {
          const answer = await put('connect', greeting);
          clearTimeout(timer);
          isReady = true;
          tries = 0;
          waiting.forEach((goOn) => goOn());
          waiting = [];
          resolve(answer);
        } catch (failure) {
          reject(failure);
          mine.close();
        }
      };
    });
  }

  function lose() {
    const wasReady = isReady;
    socket = undefined;
    isReady = false;
    // These were already sent, so the other side may have acted on them: `Unanswered`, not
    // `NotSent`.
    questions.forEach(({ reject }) => reject(new Unanswered()));
    if (isClosed) return;
    // Told once for a break; the failed tries after it find `isReady` false already.
    if (wasReady) onBreak();
    // The pause doubles with each failed try: 500, 1000, 2000, 4000, 8000 and then 10,000 ms. A
    // greeting that is answered sets `tries` back to 0.
    retry = setTimeout(comeBack, Math.min(LONGEST_PAUSE, 500 * 2 ** tries++));
  }

  function comeBack() {
    if (!isClosed && !socket && appState.isActive() && connection.isOnline()) open().then(onReturn, () => undefined);
  }

  const hangUp = () => socket?.close();

  const stops: (() => void)[] = [];
  function close() {
    isClosed = true;
    clearTimeout(retry);
    stops.forEach((stop) => stop());
    hangUp();
  }

  // The first opening is not retried. By now `lose` may have set a timer, which `close` clears, so
  // that nothing goes on connecting after the caller has got the failure.
  const greeted = await open().catch((failure) => {
    close();
    throw failure;
  });
  stops.push(
    appState.onChange((state) => {
      if (state === 'active') comeBack();
      if (state === 'background') hangUp();
    }),
    connection.watch((online) => (online ? comeBack() : hangUp())),
  );

  return {
    greeted,
    async ask<Answer>(name: string, args: object = {}) {
      if (!isReady) {
        await new Promise<void>((resolve, reject) => {
          waiting.push(resolve);
          setTimeout(() => reject(new NotSent()), PATIENCE);
        });
      }
      return put<Answer>(name, args);
    },
    close,
  };
}
