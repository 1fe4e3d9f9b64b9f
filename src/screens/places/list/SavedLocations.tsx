/*
 * Shows the home, work and SAVED entries in that order, with placeholders while loading. All rows
 * come from one list, filtered by type for each group. A press picks the entry through the parent;
 * the edit button opens it through `useEditAddress`.
 */
import { useNavigation } from '@react-navigation/native';

import type { DeliveryAddressEntry } from '../../../graphql/AddressQueries';
import { LocationItem } from '../parts/LocationItem';
import { LocationShimmer } from '../parts/LocationShimmer';
import { Section } from './Section';
import { useEditAddress } from './useEditAddress';

type Props = { data: DeliveryAddressEntry[]; loading: boolean; defaultLocationSet: (entry: DeliveryAddressEntry) => void };

/** Home and work, or the way to add them, and what got a label. */
export function SavedLocations({ data, loading, defaultLocationSet }: Props) {
  const navigation = useNavigation();
  const edit = useEditAddress();

  // The match is exact, so `type` must be in capitals as in the entries; `LocationItem` gets it in
  // small letters.
  const rows = (type: string) =>
    data
      .filter((entry) => entry.type === type)
      .map((entry) => (
        <LocationItem
          key={entry._id}
          type={type.toLowerCase()}
          locationDetails={entry}
          onPress={() => defaultLocationSet(entry)}
          onEditPress={() => edit(entry)}
        />
      ));
  // For 'home' this looks for HOME entries and shows each one found; only with none does the row
  // for adding one appear.
  const rowsOrAdd = (kind: 'home' | 'work') => {
    const found = rows(kind.toUpperCase());
    return found.length > 0 ? found : <LocationItem type={kind} onPress={() => navigation.navigate('AddressMap', { addAddressType: kind })} />;
  };

  return (
    <Section title="Saved Locations">
      {loading ? (
        [0, 1, 2].map((row) => <LocationShimmer key={row} icon="bookmark" iconSize="md" />)
      ) : (
        <>
          {rowsOrAdd('home')}
          {rowsOrAdd('work')}
          {rows('SAVED')}
        </>
      )}
    </Section>
  );
}
