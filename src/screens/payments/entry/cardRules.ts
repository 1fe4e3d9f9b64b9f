import validator from 'card-validator';
import dayjs from 'dayjs';

/**
 * The expiry field's text after a change: it adds its own slash and drops what can't be a month. Autofill and a paste
 * bring whole dates in other forms.
 */
export function expiryEntry(before: string, text: string): string {
  const whole = /^\s*(0[1-9]|1[0-2])\s*\/?\s*(?:20)?(\d\d)\s*$/.exec(text);
  if (whole && text.length > before.length + 1) return `${whole[1]}/${whole[2]}`;
  if (!/^[01]/.test(text)) return '';
  if (text.length !== 2) return text.slice(0, 5);
  const month = Number(text);
  if (!(month >= 1 && month <= 12)) return text[0];
  // "12/" lost its slash: the month's second digit goes with it.
  return before.length === 3 ? text[0] : `${text}/`;
}

/** A card is good up to the first day after its month. */
export function isExpiryValid(expiry: string, now = dayjs()): boolean {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d\d)$/.exec(expiry) ?? [];
  if (!month) return false;
  const end = now.year(2000 + Number(year)).date(1).month(Number(month));
  return !end.isBefore(now);
}

export type CardState = { number: string; expiry: string; cvv: string };

/** What is known of a card while it is typed. */
export function cardStatus({ number, cvv }: CardState) {
  const digits = number.replace(/\D/g, '');
  const { card, isValid, isPotentiallyValid } = validator.number(digits);
  const codeLength = card?.code.size ?? 3;
  return {
    brand: digits ? card?.type : undefined,
    gaps: card?.gaps ?? [4, 8, 12],
    codeLength,
    numberComplete: isValid,
    /** Nothing that could still be typed makes it right. */
    numberWrong: !isPotentiallyValid,
    cvvComplete: validator.cvv(cvv, codeLength).isValid,
  };
}

/** The number in its brand's groups. */
export function groupNumber(number: string, gaps: readonly number[]): string {
  const digits = number.replace(/\D/g, '').slice(0, 19);
  return [...digits].map((digit, i) => (gaps.includes(i) ? ` ${digit}` : digit)).join('');
}
