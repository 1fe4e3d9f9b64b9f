import { useState } from 'react';

import { cardStatus, type CardState, isExpiryValid } from './cardRules';
import type { CardEntry } from './tokenizeCard';

/** What a person types of a card. It lives as long as the form and goes to the gateway alone. */
export function useCardEntry() {
  const [card, setCard] = useState<CardState>({ number: '', expiry: '', cvv: '' });
  const status = cardStatus(card);
  return {
    card,
    status,
    setCard: (changed: Partial<CardState>) => setCard((now) => ({ ...now, ...changed })),
    mayConfirm: Boolean(status.brand) && status.numberComplete && status.cvvComplete && isExpiryValid(card.expiry),
    entry: (): CardEntry => ({
      card_number: card.number.replace(/\D/g, ''),
      card_exp_month: card.expiry.slice(0, 2),
      card_exp_year: `20${card.expiry.slice(-2)}`,
      card_cvn: card.cvv,
    }),
  };
}
