import type { Outcome } from './readPayment';

type Known = {
  outcome: Outcome;
  /** Its page was shown here. */
  isShown?: true;
  stopWatching?: () => void;
};

export type Watch = (paymentId: string, tell: (outcome: Outcome) => void) => () => void;

/** An order's payments so far. Unless it is paid, one of these tells nothing about the attempt after it. */
export function knownPayments(watch: Watch) {
  const all = new Map<string, Known>();
  const note = (id: string, news: Partial<Known>) => void all.set(id, { outcome: 'open', ...all.get(id), ...news });
  return {
    has: (id: string): boolean => all.has(id),
    note: (id: string, outcome: Outcome): void => note(id, { outcome }),
    noteShown: (id: string): void => note(id, { isShown: true }),
    wasShown: (id: string): boolean => all.get(id)?.isShown === true,
    /** The ids of those that may still go through. */
    pending: (): string[] => [...all].flatMap(([id, { outcome }]) => (outcome === 'open' || outcome === 'expired' ? [id] : [])),
    /** Whatever may still go through is watched, also beside a later attempt. */
    watch(id: string, tell: (news: Outcome) => void): void {
      all.get(id)?.stopWatching?.();
      const stopWatching = watch(id, (outcome) => {
        note(id, { outcome });
        if (outcome === 'refused') stopWatching();
        tell(outcome);
      });
      note(id, { stopWatching });
    },
    stopWatching: (): void => all.forEach(({ stopWatching }) => stopWatching?.()),
  };
}
