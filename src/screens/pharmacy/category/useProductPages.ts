import { useMemo, useState } from 'react';

import { usePagedList } from '../../../components/lists/usePagedList';
import { useRetryAlert } from '../../../components/overlays/useRetryAlert';
import { useOnReturn } from '../../../components/useOnReturn';
import { type CatalogueProduct, PHARMACY_PRODUCTS } from '../../../graphql/CatalogueQueries';
import type { Position } from '../../../platform/location/position';
import { client } from '../../../services/client';

const PAGE = 10;

const keyOf = ({ _id }: CatalogueProduct) => _id;

/** A category's products, page by page. */
export function useProductPages({ category, searchString, longitude, latitude }: { category: string; searchString: string } & Position) {
  async function load(page: number) {
    const { data } = await client.query({
      query: PHARMACY_PRODUCTS,
      variables: { longitude, latitude, category, searchString, limit: PAGE, page, sortBy: 'productName', sortOrder: 'asc' },
      // Thousands of products that are looked at once would only fill the cache.
      fetchPolicy: 'no-cache',
    });
    return { docs: data?.pharmacyProducts?.docs ?? [] };
  }
  const of = JSON.stringify({ category, searchString, longitude, latitude });
  const { data, error, loading, ...list } = usePagedList({ of, load, keyOf });
  useRetryAlert(error, data ? list.onEndReached : list.refresh);

  // What was found before stays until there is an answer; after a failure it would pass for the answer.
  const [before, setBefore] = useState({ of, data });
  if (data && data !== before.data) setBefore({ of, data });
  const found = data ?? (loading && before.data?.length ? before.data : undefined);

  /** What has become of the last page meanwhile. */
  const [news, setNews] = useState<{ of: string; by: ReadonlyMap<string, CatalogueProduct> }>();
  useOnReturn(async () => {
    const page = data && (await load(Math.ceil(data.length / PAGE)).catch(() => undefined));
    if (page) setNews({ of, by: new Map(page.docs.map((product) => [product._id, product])) });
  });

  const foundOf = data ? of : before.of;
  // Another place has other prices.
  const products = useMemo(() => (news?.of === foundOf ? found?.map((product) => news.by.get(product._id) ?? product) : found), [found, foundOf, news]);
  /** `of`: what the products are of; `loading`: something else is on its way. */
  return { ...list, products, of: foundOf, loading, error };
}
