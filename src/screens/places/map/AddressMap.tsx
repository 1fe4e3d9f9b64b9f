/*
 * Switches between `PinMap` and `AddressForm` and holds the confirmed pin and the texts that both
 * work on. A confirmed pin either goes into the form or, when no label is wanted, is stored at
 * once as a HISTORY entry. Saving the form changes an existing entry or adds a new one. The
 * route's parameters and the entry in `LocationStore` together decide the kind of address, and the
 * parameters win over the entry. The confirm and save handlers return the navigation as a function
 * instead of doing it midway.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { changesOf, settling } from '../../../services/personChanges';
import { addAddress, changeAddress, type LostAddress } from '../../../services/places/addressBook';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { LocationStore } from '../../../stores/LocationStore';
import { plainText } from '../../../utils/plainText';
import { alertError } from '../alertError';
import { useAddressEnd } from '../useAddressEnd';
import { AddressForm } from './AddressForm';
import { PinMap } from './PinMap';
import { addressUnderWay, formValues, isEdit, kindOf, pinnedOf, startOf, whereIs } from './underWay';
import type { Pinned } from './usePin';

/**
 * Longitude goes first: latitude 14.6 and longitude 121 become `[121, 14.6]`. Swapping them would
 * put the address somewhere else.
 */
const sentPosition = ({ longitude, latitude }: Pinned['position']) => ({ coordinates: [longitude, latitude] });

/** Puts an address on the map; for one that gets a label, the form with its details. */
export function AddressMap() {
  const navigation = useNavigation();
  const params = useParams('AddressMap') ?? {};
  const { leaveFor } = useAddressEnd();
  // Read once on mount, so the starting texts and the base for comparison stay put when the store
  // changes later. Other places call `addressUnderWay()` afresh to get the current entry.
  const [opened] = useState(addressUnderWay);
  /** Where the form's address is, as it was confirmed on the map; a new one is nowhere yet. */
  const [pinned, setPinned] = useState(() => pinnedOf(opened));
  const [values, setValues] = useState(() => formValues(params.addAddressType, opened));
  // The form comes first only if there is a position and a type, from the parameter or the entry;
  // otherwise the map does.
  const [isForm, setIsForm] = useState(pinned !== null && Boolean(params.addAddressType || opened?.type));
  const kind = kindOf(params, addressUnderWay());
  const isFixed = kind === 'HOME' || kind === 'WORK';
  /** Whether the pin belongs to the form. */
  const isForForm = isFixed || kind === 'SAVED' || Boolean(addressUnderWay()?.editAddress);

  // One object for the life of the screen, handed to both `addAddress` calls, so whatever one
  // attempt leaves in it is there for the next.
  const lost = useRef<LostAddress>({}).current;
  const [start] = useState(() => startOf(opened));

  async function confirmLocation({ position, place }: Pinned) {
    // For the form nothing is sent yet. The place's name replaces the one in the form except for
    // home and work, and an empty name falls back to the entry's type.
    if (isForForm) {
      return () => {
        setPinned({ position, place });
        if (!isFixed) setValues((now) => ({ ...now, name: place.name || (addressUnderWay()?.type ?? '') }));
        setIsForm(true);
      };
    }
    const id = await addAddress({ type: 'HISTORY', name: place.name, driverNotes: '', geolocation: sentPosition(position), fullAddress: place.fullAddress }, lost);
    if (id) CheckoutStore.setAddressId(id);
    const chosen = { ...position, fullAddress: place.fullAddress };
    // Awaited before the default location is set: if this fails, the default stays as it was.
    const goOn = await leaveFor(chosen);
    LocationStore.setDefaultLocation(chosen);
    return goOn;
  }

  const save = useAction(
    async (to: Pinned) => {
      const entry = addressUnderWay();
      // The parameter comes first, so 'home' gives HOME. Without it a HISTORY entry becomes SAVED,
      // another entry keeps its type, and with neither the type is HISTORY.
      const type = params.addAddressType?.toUpperCase() ?? (entry?.type === 'HISTORY' ? 'SAVED' : entry?.type) ?? 'HISTORY';
      const { name, addressDetails, driverNotes } = values;
      const texts = { type, name: plainText(name), driverNotes: plainText(driverNotes), details: plainText(addressDetails) };
      const { position, place: { fullAddress } } = to;
      const place = { geolocation: sentPosition(position), fullAddress };
      const editedId = isEdit(params, entry) && entry?._id;
      if (editedId) {
        // `where` joins the position and address into one text, such as "14.6 121 Main St", so a
        // change in either is noticed. It only serves the comparison and is taken out; `place`
        // then sends both parts together.
        const { where, ...changes } = changesOf(start, { ...texts, where: whereIs(to) });
        await settling(start, () => changeAddress(editedId, { ...changes, ...(where && place) }));
      } else {
        const id = await addAddress({ ...texts, ...place }, lost);
        if (id) CheckoutStore.setAddressId(id);
      }
      if (CheckoutStore.store.isAddressCheckout) return leaveFor({ ...position, fullAddress });
      return () => {
        navigation.navigate('Address', undefined, { merge: true });
        showAlert({ title: 'Address Saved!' });
      };
    },
    { spinner: false, saves: true, onFailure: alertError },
  );

  // A pin that was moved but not confirmed is forgotten; without a place there is no form to go back to.
  const leavePin = () => (pinned ? setIsForm(true) : navigation.goBack());
  // The phone's key does the same: what the form holds isn't lost.
  useBackGuard(() => {
    // With the form open, or no confirmed place to return to, the guard leaves the key alone.
    if (isForm || !pinned) return false;
    leavePin();
    return true;
  });

  /** The search must find which home or work address it belongs to. */
  function search() {
    // The kind may be known only from this screen's parameters, so it is written to the store's
    // entry before leaving. `??` lets an explicit `false` in `editAddress` stand.
    if (isFixed) {
      const entry = addressUnderWay();
      const editAddress = params.editAddress ?? entry?.editAddress;
      LocationStore.setFullAddressDetails({ ...entry, type: kind, editAddress });
    }
    navigation.navigate('AddressSearch');
  }

  return (
    <BaseScreen fullScreen={!isForm}>
      {isForm && pinned ? (
        <AddressForm
          values={values}
          onChange={(changed) => setValues({ ...values, ...changed })}
          fixedKind={isFixed ? (kind === 'HOME' ? 'home' : 'work') : undefined}
          place={pinned.place}
          onPlacePress={() => setIsForm(false)}
          onSave={() => save.run(pinned)}
          busy={save.busy}
          deletable={isEdit(params, addressUnderWay()) && addressUnderWay()?.type !== 'HISTORY' ? addressUnderWay()?._id : undefined}
        />
      ) : (
        <PinMap
          known={pinned}
          found={params.found}
          near={LocationStore.store.CurrentLocation.Longlat}
          onSearch={search}
          onBack={leavePin}
          onConfirm={confirmLocation}
        />
      )}
    </BaseScreen>
  );
}
