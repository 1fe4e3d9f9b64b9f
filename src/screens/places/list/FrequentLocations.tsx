/*
 * Lists up to six address entries of type HISTORY, and renders nothing while loading or when there
 * are none. A press hands the entry to the parent's `defaultLocationSet`, while the add button
 * opens it through `useEditAddress` to be kept as SAVED.
 */
import { Colors } from '../../../assets/colors';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import type { DeliveryAddressEntry } from '../../../graphql/AddressQueries';
import { LocationItem } from '../parts/LocationItem';
import { Section } from './Section';
import { useEditAddress } from './useEditAddress';

type Props = { data: DeliveryAddressEntry[]; loading: boolean; defaultLocationSet: (entry: DeliveryAddressEntry) => void };

const SHOWN = 6;

/** Places that were used without a label, the latest first. */
export function FrequentLocations({ data, loading, defaultLocationSet }: Props) {
  const edit = useEditAddress();
  // `filter` gives a new array, so `reverse` leaves the `data` prop as it was. With eight used
  // places the last six of `data` show, the eighth first.
  const used = data.filter(({ type }) => type === 'HISTORY').reverse();
  if (loading || used.length === 0) return null;
  return (
    <>
      <HorizontalRule height={8} color={Colors.lightGrayer} />
      <Section title="Frequently used locations">
        {used.slice(0, SHOWN).map((entry) => (
          <LocationItem
            key={entry._id}
            type="history"
            locationDetails={entry}
            onPress={() => defaultLocationSet(entry)}
            onAddPress={() => edit({ ...entry, type: 'HISTORY' }, 'SAVED')}
          />
        ))}
      </Section>
    </>
  );
}
