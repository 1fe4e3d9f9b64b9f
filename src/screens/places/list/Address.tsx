/*
 * Lets a person choose where medicines are delivered and takes them on from there. Lists of saved
 * addresses feed `chooseEntry`, and the phone's position feeds `add`; both save to the address
 * book first and then meet in `leaveTo`, which updates the stores and finds the way on. Going back
 * is an action too, since it can depend on the default address. The three actions share one busy
 * layer over the screen.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackButton } from '../../../components/buttons/BackButton';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import type { DeliveryAddressEntry } from '../../../graphql/AddressQueries';
import { useParams } from '../../../navigation/useParams';
import {
  addAddress, type AddressToSave, changeAddress, isServiceable, type LostAddress, type Place, placeOf,
} from '../../../services/places/addressBook';
import { DefaultLocationModalText } from '../../../services/useDefaultLocation';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { LocationStore } from '../../../stores/LocationStore';
import { alertError } from '../alertError';
import { useAddressEnd } from '../useAddressEnd';
import { CurrentLocation } from './CurrentLocation';
import { FrequentLocations } from './FrequentLocations';
import { SavedLocations } from './SavedLocations';
import { useAddressBook } from './useAddressBook';
import { useEditAddress } from './useEditAddress';

/** Where medicines go: the default address, the saved ones, and the way to a new one. */
export function Address() {
  const navigation = useNavigation();
  // The screen can be opened without params; back then goes through the checks in `back`.
  const { enabledBack = false } = useParams('Address') ?? {};
  const { entries, defaults, loading, error, refetch } = useAddressBook();
  const { leave, leaveFor } = useAddressEnd();
  const edit = useEditAddress();
  // The next visit of the map starts without an address that is being added or edited.
  useFocusEffect(useCallback(() => LocationStore.setFullAddressDetails(null), []));

  /** The way on from what is the default address now. */
  async function leaveTo(address: AddressToSave, id?: string) {
    // An address that was just added comes without an id, and the checkout's address id is then
    // left alone.
    if (id) CheckoutStore.setAddressId(id);
    const place = placeOf(address);
    // Awaited before the store learns of the new default: if finding the way on fails, the default
    // location there stays as it was.
    const goOn = await leaveFor(place);
    if (place) LocationStore.setDefaultLocation(place);
    return goOn;
  }
  // For the two actions that write to the address book. The screen draws its own indicator, hence
  // no spinner here.
  const options = { spinner: false, saves: true, onFailure: alertError };
  // One object for as long as the screen lives, so a second attempt to add gets the same one as
  // the first. A new object on each render would lose whatever `addAddress` had left in it.
  const lost = useRef<LostAddress>({}).current;
  // The inner await comes first: `leaveTo` is not reached unless the address was added.
  const add = useAction(async (address: AddressToSave) => leaveTo(address, await addAddress(address, lost)), options);
  const choose = useAction(async (id: string, place: Place) => {
    // Its answer is known by the time it is needed.
    void isServiceable(place);
    // No field changes. The place is read from the answer to this call, not from the entry that
    // was tapped.
    return leaveTo(await changeAddress(id, {}), id);
  }, options);
  function chooseEntry(entry: DeliveryAddressEntry) {
    // An entry that yields no place can't be chosen, so it is opened for editing instead. One of
    // type HISTORY is opened with 'SAVED'; other types pass nothing.
    const place = placeOf(entry);
    if (place) void choose.run(entry._id, place);
    else edit(entry, entry.type === 'HISTORY' ? 'SAVED' : undefined);
  }

  const back = useAction(
    async () => {
      // Whoever came from a page that wants them back, or from the checkout, returns directly,
      // whatever the addresses are. The function is handed over uncalled, like the other ways on.
      if (enabledBack || CheckoutStore.store.isAddressCheckout) return navigation.goBack;
      // Of addresses that nobody has read nothing can be said.
      if (loading || error) return () => leave(false);
      // This has to come after the check for loading and failure, or a list that is still empty
      // would pass for having no default.
      const [first] = defaults;
      // With a default, `leaveFor` decides the way on from its place; without one, the person
      // leaves with the notice that none is set.
      return first ? leaveFor(placeOf(first)) : () => leave(true, DefaultLocationModalText.NO_DEFAULT_LOCATION);
    },
    { spinner: false },
  );

  // A failed load replaces the lists but not the search, so a new address can still be looked for.
  // The busy layer comes last and covers everything, which also keeps further taps from the rows
  // while an action runs.
  return (
    <BaseScreen>
      <View style={styles.header}>
        <BackButton icon="arrowBack" size="lg" onPress={back.run} />
        <Text role="heading" font="Gilroy-Bold" size="xl">
          Delivery to
        </Text>
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.section}>
          <SearchInput
            actAs="button"
            showIcon
            icon="location-pin"
            iconColor={Colors.red}
            placeholder="Search for a new location"
            onPress={() => navigation.navigate('AddressSearch')}
          />
        </View>
        {error ? (
          <ListFailure title="Your addresses could not be loaded" error={error} refresh={refetch} />
        ) : (
          <>
            <CurrentLocation data={defaults} loading={loading} defaultLocationSet={add.run} />
            <HorizontalRule height={8} color={Colors.lightGrayer} />
            <SavedLocations data={entries} loading={loading} defaultLocationSet={chooseEntry} />
            <FrequentLocations data={entries} loading={loading} defaultLocationSet={chooseEntry} />
          </>
        )}
      </ScrollView>
      {(add.busy || choose.busy || back.busy) && (
        <View style={[styles.busy, back.busy && styles.veil]}>
          <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" />
        </View>
      )}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingHorizontal: space(4), paddingVertical: 6 },
  content: { flexGrow: 1, paddingBottom: space(8) },
  section: { paddingHorizontal: space(5), paddingVertical: space(3) },
  busy: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, alignItems: 'center', paddingTop: '60%' },
  // A page that saves is dimmed by itself.
  veil: { backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
