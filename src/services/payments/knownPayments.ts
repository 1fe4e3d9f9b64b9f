import type { Outcome } from './readPayment';

export type Watch = (paymentId: string, tell: (outcome: Outcome) => void) => () => void;

/** An order's payments that its checkout has met. Whatever may still go through is watched, also beside a later attempt. */
export function knownPayments(watch: Watch) {
  const all = new Map<string, { /** Its page was shown here. */ isShown?: true; stopWatching?: () => void }>();
  const note = (id: string, news = {}) => void all.set(id, { ...all.get(id), ...news });
  return {
    has: (id: string): boolean => all.has(id),
    note: (id: string): void => note(id),
    noteShown: (id: string): void => note(id, { isShown: true }),
    wasShown: (id: string): boolean => all.get(id)?.isShown === true,
    watch(id: string, tell: (news: Outcome) => void): void {
      all.get(id)?.stopWatching?.();
      const stopWatching = watch(id, (outcome) => {
        if (outcome === 'refused') stopWatching();
        tell(outcome);
      });
      note(id, { stopWatching });
    },
    stopWatching: (): void => all.forEach(({ stopWatching }) => stopWatching?.()),
  };
}
