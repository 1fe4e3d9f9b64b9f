/*
 * Runs product searches around a place and keeps the state of the latest one for the screen.
 */
import { useState } from 'react';

import { useLatest } from '../../../components/useLatest';
import { type CatalogueProduct, PHARMACY_PRODUCTS } from '../../../graphql/CatalogueQueries';
import type { Position } from '../../../platform/location/position';
import { client } from '../../../services/client';

const MOST = 100;

type Search = {
  /** What `products` and `error` answer. */
  text: string;
  loading: boolean;
  /**
   * Missing until there is an answer; an empty list means that nothing was found.
   */
  products?: CatalogueProduct[];
  error?: unknown;
};

/** The last search and its answer; the answer of an earlier one never shows. */
export function useProductSearch(place: Position | undefined) {
  const [search, setSearch] = useState<Search>();
  const begin = useLatest();

  /** Tells whether the backend has answered. */
  async function run(text: string): Promise<boolean> {
    if (!place) return false;
    const isLatest = begin();
    setSearch({ text, loading: true });
    const answer = await client
      .query({ query: PHARMACY_PRODUCTS, variables: { searchString: text, ...place, limit: MOST }, fetchPolicy: 'no-cache' })
      .then(
        ({ data }) => ({ products: data?.pharmacyProducts?.docs ?? [] }),
        (error: unknown) => ({ error }),
      );
    // An answer that was overtaken is dropped here, but `run` still returns true for it, so its
    // text can be noted.
    if (isLatest()) setSearch({ text, loading: false, ...answer });
    return 'products' in answer;
  }

  function clear() {
    // Starts a turn without a search: an answer still on its way is then no longer the latest and
    // can't bring results back.
    begin();
    setSearch(undefined);
  }

  return { search, run, clear };
}
