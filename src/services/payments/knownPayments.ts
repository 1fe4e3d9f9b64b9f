import type { FoundPayment, Outcome } from './readPayment';

type Known = {
  outcome: Outcome;
  /** Its page was shown here. */
  isShown?: true;
  stopWatching?: () => void;
};

export type Watch = (paymentId: string, tell: (outcome: Outcome) => void) => () => void;

/** An order's payments so far. Unless it is paid, one of these tells nothing about the attempt after it. */
export function knownPayments(read: (paymentId: string) => Promise<FoundPayment>, watch: Watch) {
  const all = new Map<string, Known>();
  const note = (id: string, news: Partial<Known>) => void all.set(id, { outcome: 'open', ...all.get(id), ...news });
  return {
    has: (id: string): boolean => all.has(id),
    note: (id: string, outcome: Outcome): void => note(id, { outcome }),
    noteShown: (id: string): void => note(id, { isShown: true }),
    wasShown: (id: string): boolean => all.get(id)?.isShown === true,
    /**
     * One that can still go through, or has: of this checkout, or of one that was open before a restart. `find` gives the
     * order's latest; `isInDoubt`: a start without an answer may still bring another.
     */
    async findEarlier(find: () => Promise<FoundPayment | null>, isInDoubt: () => boolean): Promise<FoundPayment | undefined> {
      const latest = await find();
      if (latest?.outcome === 'gone') return latest;
      const isNews = latest && !all.has(latest.paymentId ?? '');
      const others = [...all].flatMap(([id, { outcome }]) => ((outcome === 'open' || outcome === 'expired') && id !== latest?.paymentId ? [id] : []));
      const found = [...(latest ? [latest] : []), ...(await Promise.all(others.map(read)))];
      for (const { paymentId, outcome } of found) if (paymentId) note(paymentId, { outcome });
      const by = (wanted: Outcome) => found.find(({ outcome }) => outcome === wanted);
      const unanswered = !isNews && isInDoubt() ? { paymentId: null, outcome: 'open' as const, unanswered: 'still' as const } : undefined;
      // Also one whose time is over: somebody may just have paid it, here before a restart or on another phone.
      return by('captured') ?? by('open') ?? unanswered ?? found.find(({ outcome, isLongOver }) => outcome === 'expired' && !isLongOver);
    },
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
