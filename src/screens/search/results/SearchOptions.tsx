/*
 * Turns the answer of a search into three tabs: a digest of everything, one list of the
 * consultation side, and the products. The component holds the chosen tab and the chosen list as
 * state and hands the setters down, so a "see all" link in the digest can switch both at once.
 * While a new question is loading nothing is drawn, and a wholly empty answer ends in a failure or
 * a message instead of tabs.
 */
import { useMemo, useState } from 'react';

import { closeIconRed } from '../../../assets/images/images';
import { byName } from '../../../components/doctors/useDoctorList';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import { TabView } from '../../../components/lists/TabView';
import type { useDefaultLocation } from '../../../services/useDefaultLocation';
import type { GlobalSearch } from '../useGlobalSearch';
import { AllRoute } from './AllRoute';
import { type Badge, FilteredSearchResults } from './FilteredSearchResults';
import { PharmacyResult } from './products/PharmacyResult';

type TabKey = 'topResults' | 'consultation' | 'pharmacy';

/** How a section leads to the whole list that it shows the first of. */
export type Ways = { jumpTo: (tab: TabKey) => void; setFilter: (badge: Badge) => void };

export type Delivery = ReturnType<typeof useDefaultLocation>;

/** `isSorted`: the person has chosen an order, which is the backend's then. */
type Props = GlobalSearch & { isSorted: boolean; delivery: Delivery };

/** What a search has found, doctors by name unless sorted. The chosen tab and list outlast every later search. */
export function SearchOptions({ results: found, isSorted, loading, error, refetch, delivery }: Props) {
  // Sorts a copy, because sort() reorders in place and the found list belongs to the search hook.
  // The memo keeps one object until the answer or `isSorted` changes.
  const results = useMemo(() => (isSorted ? found : { ...found, users: [...found.users].sort(byName) }), [found, isSorted]);
  const [tab, setTab] = useState<TabKey>('topResults');
  // Kept here and not in the Consultation tab, as the links of the top results set it from outside
  // that tab.
  const [badge, setBadge] = useState<Badge>('doctors');

  if (loading) return null;
  // All four lists must be empty: a single product with no doctors still brings up the tabs. An
  // error that came with some results is therefore not shown here.
  if (Object.values(results).every(({ length }) => length === 0)) {
    return error ? <ListFailure error={error} refresh={refetch} /> : nothingFound;
  }
  return (
    <TabView
      selected={tab}
      onSelect={setTab}
      tabs={[
        { key: 'topResults', title: 'Top results', content: <AllRoute results={results} delivery={delivery} jumpTo={setTab} setFilter={setBadge} /> },
        { key: 'consultation', title: 'Consultation', content: <FilteredSearchResults results={results} badge={badge} setFilter={setBadge} refresh={refetch} /> },
        { key: 'pharmacy', title: 'Pharmacy', content: <PharmacyResult results={results.products} defaultLocation={delivery} refresh={refetch} /> },
      ]}
    />
  );
}

const nothingFound = (
  <ListMessage
    picture={closeIconRed}
    title={"Sorry We can't find what\nyou're looking for right now"}
    text="Please try again. We promise to improve our system"
  />
);
