/*
 * Picks the doctors who fit the typed words and all given filters, then sorts them if a known
 * order is asked for. Filters and orders are looked up by name in two tables, so a new one needs
 * just an entry there. The word matching is shared with the searches for other things.
 */
import { findDoctors } from '../doctors/find';
import type { Doctor } from '../doctors/roster';
import { world } from '../world';
import { groups } from './groups';

export type Params = {
  sortBy?: string | null;
  searchString?: string | null;
  filter?: { type: string; value: string[] }[] | null;
};

/**
 * NFD parts a letter from its accent and the accent is dropped, so "Peña" and "pena" give the same
 * word. Text without letters or digits gives an empty list.
 */
const wordsOf = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').match(/[a-z0-9]+/g) ?? [];

/** Every word that was typed begins one of the text's. */
export function matches(typed: string, text: string): boolean {
  const words = wordsOf(text);
  // No typed words match everything, since every() holds for an empty list. Order doesn't matter:
  // "cru an" finds "Ana Cruz".
  return wordsOf(typed).every((word) => words.some((one) => one.startsWith(word)));
}

/**
 * A doctor without this service counts as charging 0.
 */
const videoFee = ({ services }: Doctor) => Number(services.find(({ type }) => type === 'scheduled_video')?.price ?? 0);

const orders: Record<string, (one: Doctor, other: Doctor) => number> = {
  popularity: (one, other) => other.reviews.length - one.reviews.length,
  priceHighToLow: (one, other) => videoFee(other) - videoFee(one),
  priceLowToHigh: (one, other) => videoFee(one) - videoFee(other),
  ratingsHighToLow: (one, other) => other.rating - one.rating,
  ratingsLowToHigh: (one, other) => one.rating - other.rating,
};

const overlap = (some: string[], others: string[]) => some.some((one) => others.includes(one));

const conditions: Record<string, (doctor: Doctor, value: string[]) => boolean> = {
  // An empty list of ids sets no condition.
  specializationIds: (doctor, ids) => !ids.length || overlap(ids, doctor.specializationIds),
  institutionIds: (doctor, ids) => !ids.length || overlap(ids, doctor.institutionIds),
  affiliationIds: (doctor, ids) =>
    !ids.length || groups.some(({ _id, institutions }) => ids.includes(_id) && overlap(institutions, doctor.institutionIds)),
  providesMedCert: (doctor) => doctor.services.some(({ type, enabled }) => type === 'med_cert' && enabled),
  minCost: (doctor, [least]) => videoFee(doctor) >= Number(least),
  maxCost: (doctor, [most]) => videoFee(doctor) <= Number(most),
};

/** By name or by what they practise. */
export function searchDoctors({ searchString, sortBy, filter }: Params): Doctor[] {
  const found = findDoctors({}).filter(
    (doctor) =>
      matches(searchString ?? '', [doctor.firstName, doctor.lastName, ...doctor.specializationIds.map((id) => world.specializations[id].alias)].join(' ')) &&
      (filter ?? []).every(({ type, value }) => conditions[type]?.(doctor, value) ?? true),
  );
  // Sorting in place is fine here: filter() has made a new array.
  return sortBy && orders[sortBy] ? found.sort(orders[sortBy]) : found;
}
