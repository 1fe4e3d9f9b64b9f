/*
 * Keeps the last answer with the text it belongs to, and finds out whether it is loading or has
 * failed by comparing that text with the typed one. A new text or turn restarts the effect, whose
 * cleanup stops a waiting timer.
 */
import { useEffect, useState } from 'react';

import { findPlaces, type Prediction } from './placeSearch';

type Answer = { text: string; predictions?: Prediction[]; error?: unknown };

/**
 * One shared array, so that callers get the same reference on every render without results.
 */
const none: Prediction[] = [];
const PAUSE = 200;

/** Places for a text, asked once the typing rests. Those of the former text stay until the new ones are there. */
export function usePredictions(typed: string) {
  const text = typed.trim();
  const [answer, setAnswer] = useState<Answer>({ text: '' });
  const [turn, setTurn] = useState(0);

  useEffect(() => {
    if (text.length < 2) return undefined;
    let latest = true;
    // A request that is out isn't cancelled, but its answer is dropped: a late reply for "man"
    // can't replace the one for "mani".
    const answered = (result: Omit<Answer, 'text'>) => latest && setAnswer({ text, ...result });
    const timer = setTimeout(() => {
      findPlaces(text).then(
        (predictions) => answered({ predictions }),
        (error) => answered({ error }),
      );
    }, PAUSE);
    return () => {
      latest = false;
      clearTimeout(timer);
    };
  }, [text, turn]);

  const asked = text.length >= 2;
  return {
    predictions: (asked && answer.predictions) || none,
    loading: asked && answer.text !== text,
    error: answer.text === text ? answer.error : undefined,
    // The text hasn't changed, so the new turn is what runs the effect again. Clearing the answer
    // drops the error and makes loading true at once.
    refetch() {
      setAnswer({ text: '' });
      setTurn(turn + 1);
    },
  };
}
