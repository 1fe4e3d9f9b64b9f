import dayjs from 'dayjs';

import { Colors } from '../assets/colors';
import { address } from '../services/settings';

/** Today's day so many years ago, as 00:00 UTC. */
export function ageRestriction(years: number): Date {
  return new Date(dayjs().subtract(years, 'year').format('YYYY-MM-DD'));
}

/** The element with the latest date under the key; nothing as long as one of them has no date. */
export function getLatestDate<Item>(list: readonly Item[], key: keyof Item): Item | undefined {
  const times = list.map((item) => new Date((item[key] ?? NaN) as string).getTime());
  return list[times.indexOf(Math.max(...times))];
}

/** Raises the first letter of each word and lowers none. */
export function capitalizeFirstLetter(text: unknown): string {
  return typeof text === 'string' ? text.replace(/(^|\s)[a-z]/g, (start) => start.toUpperCase()) : '';
}

/** Raises the first letter and leaves the rest as it is. */
export const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** A word in capitals as it stands in a sentence: "CHILD" is "Child". */
export const toSentenceCase = (text: string) => capitalized(text.toLowerCase());

/** Commas between thousands; decimals stay as they are. */
export function numberFormat<Value extends number | string | null | undefined>(value: Value): string | Extract<Value, null | undefined> {
  if (value == null) return value as Extract<Value, null | undefined>;
  return String(value).replace(/(\d+)(\.\d+)?/g, (_, whole: string, decimals = '') => whole.replace(/\B(?=(\d{3})+$)/g, ',') + decimals);
}

/** The text before the first separator. */
export function separateText<Value>(text: Value, separator: string): Value | string {
  return typeof text === 'string' ? text.split(separator)[0] : text;
}

/** The pieces that a plan's text lists in its brackets, with stars between them. Brackets in later lines are no part of it. */
export function getStringValInParenThesis(text?: string | null): string[] {
  return text?.match(/\((.*)\)/)?.[1].split('*') ?? [];
}

export function isFastPass(roomType: unknown): boolean {
  return String(roomType ?? '').toLowerCase().includes('fastpass');
}

const periods: Record<string, string> = { monthly: 'month', daily: 'day', weekly: 'week' };

/** A plan's period in words: "month", "3 months". */
export function subscriptionRecurringType<Type>(type: Type, count?: number | null): Type | string {
  const period = typeof type === 'string' ? periods[type.toLowerCase()] : undefined;
  if (!period) return type;
  return (count ?? 1) <= 1 ? period : `${count} ${period}s`;
}

/** Empty counts as valid: a form says by itself what it requires. */
export function emailValidator(text?: string | null): boolean {
  const local = String.raw`(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))`;
  const domain = String.raw`((\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\])|(([a-zA-Z\d-]+\.)+[a-zA-Z]{2,}))`;
  return !text || new RegExp(`^${local}@${domain}$`).test(text);
}

/** An e-mail address that only its owner recognises. */
export function obscureEmail(email: unknown): string {
  if (typeof email !== 'string' || !email.includes('@')) return '';
  const at = email.lastIndexOf('@');
  return email.slice(0, at).replace(/(?!^)./g, '*') + email.slice(at);
}

/** Ten digits in a row as a phone number is read out. */
export function phoneNumberFormat(number: unknown): string {
  return typeof number === 'string' ? number.replace(/(\d{3})(\d{3})(\d{4})/, '$1 $2 $3') : '';
}

/** The address of a picture with the name's first letter. */
export function urlAvatarGenerator(name: string): string {
  const query = Object.entries({ background: '#CDDEF8', color: Colors.white, name, length: 1 });
  return `${address('AVATAR_SERVICE_URL')}/api/?${query.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join('&')}`;
}
