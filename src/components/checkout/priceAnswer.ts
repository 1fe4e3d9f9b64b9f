import { useState } from 'react';

type Summary<Line> = { totalPayment?: unknown; breakdown?: readonly Line[] | null };

/**
 * The price by the backend's latest answer. While another is asked for, or after that failed, the last one still
 * shows, but it isn't "known" any more and can't be paid. An answer without a total is none.
 */
export function usePriceAnswer<Line>(summary: Summary<Line> | null | undefined, loading: boolean) {
  const isAnswer = summary && !Number.isNaN(Number.parseFloat(String(summary.totalPayment)));
  const answer = isAnswer ? summary : undefined;
  const [last, setLast] = useState(answer);
  if (answer && answer !== last) setLast(answer);
  const shown = answer ?? last;
  const unknown = loading ? ('asking' as const) : ('failed' as const);
  return {
    price: answer ? ('known' as const) : unknown,
    lines: shown?.breakdown ?? [],
    /** As the backend wrote it. */
    totalText: shown ? String(shown.totalPayment) : undefined,
    total: shown && Number.parseFloat(String(shown.totalPayment)),
  };
}

/** How a saved ID asks for its discount. */
export function idDiscount(card: { _id: string; name?: string | null } | null | undefined) {
  if (card?.name === 'pwd_id') return { pwdId: card._id };
  return card?.name === 'sc_id' ? { seniorCitizenId: card._id } : undefined;
}
