/*
 * Translates the typed text and the choices of the filter's page into the params of the global
 * search query.
 */
import type { GlobalSearchParams } from './graphql/SearchQueries';

/** How the backend orders what it finds; "none": as it likes. */
export const SortType = {
  none: 'none',
  popularity: 'popularity',
  priceHighToLow: 'priceHighToLow',
  priceLowToHigh: 'priceLowToHigh',
  ratingsHighToLow: 'ratingsHighToLow',
  ratingsLowToHigh: 'ratingsLowToHigh',
} as const;

type SortCode = keyof typeof SortType;

export type SearchFilterValues = {
  specializationIds: string[];
  affiliationIds: string[];
  institutionIds: string[];
  serviceType: string[];
  /**
   * True or absent, never false: the filter can ask for it but can't exclude it.
   */
  providesMedCert?: true;
  /**
   * Costs are text, and '' means no limit. '0' is a non-empty string and is therefore sent.
   */
  minCost: string;
  maxCost: string;
};

export type ApplyFilter = (values: SearchFilterValues, sort: SortCode) => void;

/** What the person chose on the filter's page. */
export type Choice = { values?: SearchFilterValues; sort: SortCode };

function filterOf({ specializationIds, affiliationIds, institutionIds, providesMedCert, minCost, maxCost }: SearchFilterValues) {
  // The id lists are sent even when empty, the others only if set: minCost '500' with maxCost ''
  // adds { type: 'minCost', value: ['500'] } and nothing for the maximum.
  return [
    { type: 'specializationIds', value: specializationIds },
    { type: 'affiliationIds', value: affiliationIds },
    { type: 'institutionIds', value: institutionIds },
    ...(providesMedCert ? [{ type: 'providesMedCert', value: ['true'] }] : []),
    ...(minCost ? [{ type: 'minCost', value: [minCost] }] : []),
    ...(maxCost ? [{ type: 'maxCost', value: [maxCost] }] : []),
  ];
}

/**
 * For 'none' the spread of `false` adds nothing, so `sortBy` is left out altogether.
 */
export const searchParams = (searchString: string, { values, sort }: Choice): GlobalSearchParams => ({
  ...(sort !== SortType.none && { sortBy: sort }),
  searchString,
  intent: 'all',
  filter: values ? filterOf(values) : [],
});
