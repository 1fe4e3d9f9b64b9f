import { useEffect, useEffectEvent, useState } from 'react';

import { retryAlert } from '../../../components/overlays/retryAlert';
import { useLatest } from '../../../components/useLatest';
import { useOnReturn } from '../../../components/useOnReturn';
import { type CatalogueProduct, PHARMACY_PRODUCTS } from '../../../graphql/CatalogueQueries';
import { client } from '../../../services/client';
import type { LongLat } from '../../../stores/LocationStore';
import { mergePage } from './mergePage';

const PAGE = 10;

type Asked = { category: string; searchString: string } & LongLat;

type Found = {
  /** What these products were asked for by. */
  subject: string;
  products: CatalogueProduct[];
  /** How many pages are here. */
  pages: number;
};

/** A category's products, page by page. A page that fails is asked for again, never skipped. */
export function useProductPages({ category, searchString, longitude, latitude }: Asked) {
  const subject = JSON.stringify({ category, searchString, longitude, latitude });
  const [found, setFound] = useState<Found>();
  const [failed, setFailed] = useState<{ page: number; error: unknown }>();
  const [loading, setLoading] = useState(true);
  const begin = useLatest();
  const known = found?.subject === subject ? found : undefined;

  async function load(page: number) {
    const isLatest = begin();
    setLoading(true);
    try {
      const { data } = await client.query({
        query: PHARMACY_PRODUCTS,
        variables: { longitude, latitude, category, searchString, limit: PAGE, page, sortBy: 'productName', sortOrder: 'asc' },
        // Thousands of products that are looked at once would only fill the cache.
        fetchPolicy: 'no-cache',
      });
      if (!isLatest()) return;
      const docs = data?.pharmacyProducts?.docs ?? [];
      setFailed(undefined);
      if (page === 1 || !known) setFound({ subject, products: docs, pages: 1 });
      else if (docs.length) setFound({ subject, products: mergePage(known.products, docs), pages: Math.max(page, known.pages) });
    } catch (error) {
      if (!isLatest()) return;
      setFailed({ page, error });
      retryAlert(error, () => load(page));
    }
    setLoading(false);
  }

  const askAnew = useEffectEvent(() => void load(1));
  useEffect(() => askAnew(), [subject]);
  useOnReturn(() => load(known?.pages ?? 1));

  return {
    // Until the answer is there, what was found before stays; after a failure it would pass for the answer.
    products: known || loading ? (found?.products ?? []) : [],
    loading,
    error: failed?.error,
    retry: () => load(failed?.page ?? 1),
    loadMore: () => {
      if (!loading && !failed && known && known.products.length > 4) void load(known.pages + 1);
    },
  };
}
