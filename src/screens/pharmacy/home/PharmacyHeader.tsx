/*
 * Draws the top of the pharmacy's home: the delivery address between the arrow and the buttons,
 * and a search field below. The address and its loading state come in as props and pass straight
 * on to `LocationInfo`. Everything here only navigates; the search field acts as a button, and the
 * typing happens on the PharmaSearch screen.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { greys, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Text } from '../../../components/Text';
import type { DeliveryAddressEntry } from '../../../graphql/AddressQueries';
import { TopButtons } from '../parts/TopButtons';
import { TopRow } from '../parts/TopRow';

/**
 * A missing or null address is allowed and is told to the user in words, once loading is over.
 */
type Props = { address?: DeliveryAddressEntry | null; loading: boolean };

/** Where the medicine goes, and the ways to the cart, the concierge and the search. */
export function PharmacyHeader(location: Props) {
  // The arrow names its goal instead of going one screen back. The nested parameters lead through
  // Dashboard and Home down to HomePage, wherever the user came from.
  const navigation = useNavigation();
  return (
    <View>
      <View style={styles.row}>
        <TopRow onBack={() => navigation.navigate('Dashboard', { screen: 'Home', params: { screen: 'HomePage' } })}>
          <LocationInfo {...location} />
          <TopButtons showConciergeButton />
        </TopRow>
      </View>
      <SearchInput actAs="button" showIcon placeholder="Search for medicine items etc..." onPress={() => navigation.navigate('PharmaSearch')} />
    </View>
  );
}

/** People know their own places by name, the others by their address. */
function placeName({ type, name, fullAddress }: DeliveryAddressEntry) {
  // A HOME address named "Mum's" gives "Mum's"; with an empty name it gives the full address, as
  // does a type outside of the three or none at all.
  return (['HOME', 'WORK', 'SAVED'].includes(type ?? '') && name) || fullAddress;
}

/**
 * The whole block is one button to the address screen, in each of its states. Loading comes first,
 * so a shimmer hides even an address that is already there. If `placeName` finds neither name nor
 * address, the text for a missing location appears.
 */
function LocationInfo({ address, loading }: Props) {
  const navigation = useNavigation();
  return (
    <Press onPress={() => navigation.navigate('Address')} style={styles.location}>
      <View style={styles.title}>
        <Text font="Gilroy-Bold" size={15}>
          Delivery Address
        </Text>
        <View style={styles.down}>
          <Icon name="chevronRight" size={18} />
        </View>
      </View>
      {loading ? (
        <Shimmer width={140} height={12} style={styles.shimmer} />
      ) : (
        <Text size="xs" color={greys['gray.500']} numberOfLines={1} style={styles.place}>
          {(address && placeName(address)) || 'Default location is not set'}
        </Text>
      )}
    </Press>
  );
}

/**
 * In `location`, a minimum width of 0 lets a long address shrink and be cut off rather than push
 * the buttons out of the row. `down` turns the right-hand chevron to point downwards.
 */
const styles = StyleSheet.create({
  // The page's margin is in the row already.
  row: { marginHorizontal: -space(4), marginBottom: space(2) },
  location: { flex: 1, minWidth: 0, minHeight: 44, justifyContent: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  down: { transform: [{ rotate: '90deg' }] },
  place: { maxWidth: 200 },
  shimmer: { marginVertical: 2 },
});
