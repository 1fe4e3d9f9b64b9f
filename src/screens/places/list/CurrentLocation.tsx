/*
 * Shows the default address with a warning if it isn't served, or offers to take the phone's
 * position as one. The first default is copied into LocationStore as the current location and is
 * also the one checked for service. Without a default, a tap asks for permission, finds the
 * position, looks up its address and passes the result to `defaultLocationSet`, in that order.
 */
import { skipToken, useQuery } from '@apollo/client/react';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { type DeliveryAddressEntry, LOCATION_SERVICEABLE } from '../../../graphql/AddressQueries';
import { showAlert } from '../../../platform/alert';
import { location } from '../../../platform/location';
import { type AddressToSave, placeOf } from '../../../services/places/addressBook';
import { getAddressFromCoordinates } from '../../../services/places/geocoding';
import { LocationStore } from '../../../stores/LocationStore';
import { errorText } from '../../../utils/errorText';
import { LocationItem } from '../parts/LocationItem';
import { LocationShimmer } from '../parts/LocationShimmer';
import { Section } from './Section';

type Props = { data: DeliveryAddressEntry[]; loading: boolean; defaultLocationSet: (address: AddressToSave) => Promise<void> };

/** The default address, or the way to make one of where the phone is. */
export function CurrentLocation({ data, loading, defaultLocationSet }: Props) {
  const [first] = data;
  const served = useServed(first);

  useEffect(() => {
    const place = first && placeOf(first);
    // Without a default, or with one that yields no place, the store keeps the location it had.
    if (!place) return;
    const { latitude, longitude, fullAddress } = place;
    LocationStore.setCurrentLocation({ Longlat: { latitude, longitude }, AddressDetails: { name: first.name ?? '', fullAddress } });
  }, [first]);

  const { run: handleLocationAccess } = useAction(
    async () => {
      // Comes first because the position can't be read without permission. Alerts are returned as
      // functions, so this action is through with its work before they show.
      if (!(await location.askPermission())) return () => showAlert({ title: 'Permission', message: 'Permission to access location' });
      // A failure becomes null here and gets its own alert with advice, instead of the general one
      // in `onFailure`.
      const position = await location.current().catch(() => null);
      if (!position) {
        return () => showAlert({ title: 'Your position could not be found', message: 'Search for your address instead, or try again outside.' });
      }
      const details = await getAddressFromCoordinates(position);
      // Longitude stands first in `coordinates`: latitude 10 and longitude 120 give [120, 10].
      // `geolocation` follows the spread, so the phone's own position holds even if `details` had
      // one.
      return () => defaultLocationSet({ type: 'HISTORY', ...details, geolocation: { coordinates: [position.longitude, position.latitude] } });
    },
    { onFailure: (failure) => showAlert({ title: errorText(failure) }) },
  );

  // The offer waits until loading is over, or it would flash up for people who do have a default.
  return (
    <Section title="Current Location">
      {loading && <LocationShimmer iconSize="md" />}
      {data.map((entry) => (
        <LocationItem key={entry._id} type="defaultLocation" locationDetails={entry} style={!served && styles.unserved} />
      ))}
      {!loading && !first && (
        <LocationItem
          type="current"
          locationDetails={{ name: 'Location access is off', fullAddress: 'Tap here to turn on' }}
          onPress={handleLocationAccess}
        />
      )}
      {!served && (
        <View style={styles.reminder}>
          <Text font="Gilroy-Bold" color={Colors.red}>
            This location is not serviceable.
          </Text>
        </View>
      )}
    </Section>
  );
}

/** Whether medicines reach the address. Unless the backend says no, nobody is told that they don't. */
function useServed(entry: DeliveryAddressEntry | undefined): boolean {
  const place = entry && placeOf(entry);
  // `skipToken` sends no query when there is no place to ask about; `data` is then undefined.
  const { data } = useQuery(
    LOCATION_SERVICEABLE,
    place ? { variables: { latitude: place.latitude, longitude: place.longitude, address: place.fullAddress } } : skipToken,
  );
  // Compared with `false` on purpose: undefined while loading or after a failure, and null, all
  // count as served. A plain truth test would show the warning during each load.
  return data?.pharmacyIsLocationServiceable !== false;
}

const styles = StyleSheet.create({
  unserved: { opacity: 0.3 },
  reminder: { padding: space(3), borderRadius: radii.card, backgroundColor: '#f4637526' },
});
