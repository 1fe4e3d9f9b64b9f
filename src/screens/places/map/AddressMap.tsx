import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { type LostAddress, placeOf, saveAsDefault } from '../../../services/places/addressBook';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { LocationStore } from '../../../stores/LocationStore';
import { errorText } from '../../../utils/errorText';
import { useAddressEnd } from '../useAddressEnd';
import { AddressForm } from './AddressForm';
import { PinMap } from './PinMap';
import { addressUnderWay, formValues, isEdit, kindOf } from './underWay';
import { usePin } from './usePin';

const alertError = (failure: unknown) => showAlert({ title: 'Error', message: errorText(failure) });

/** Puts an address on the map; for one that gets a label, the form with its details. */
export function AddressMap() {
  const navigation = useNavigation();
  const params = useParams('AddressMap') ?? {};
  const { leaveFor } = useAddressEnd();
  const [opened] = useState(addressUnderWay);
  const { Longlat, AddressDetails } = LocationStore.store.CurrentLocation;
  const place = opened && placeOf(opened);
  const pin = usePin(
    place ?? Longlat,
    place
      ? { name: opened.name ?? '', fullAddress: opened.fullAddress ?? '', addressDetails: opened.details ?? '' }
      : Longlat && AddressDetails,
  );
  const [values, setValues] = useState(() => formValues(params.addAddressType, opened));
  // What was kept without its position gets one first.
  const [isForm, setIsForm] = useState(place !== null && Boolean(params.addAddressType || opened?.type));
  const kind = kindOf(params, addressUnderWay());
  const isFixed = kind === 'HOME' || kind === 'WORK';
  /** Whether the pin belongs to the form. */
  const isForForm = isFixed || kind === 'SAVED' || Boolean(addressUnderWay()?.editAddress);

  // The place search came back to this address: its pin moves to the place that was picked, unless none was this time.
  const taken = useRef<typeof Longlat>(null);
  const takePicked = useEffectEvent(() => {
    const { Longlat: position, AddressDetails: details } = LocationStore.store.CurrentLocation;
    if (position && position !== taken.current) pin.put(position, details);
    taken.current = position;
  });
  const { isAddEditAddressSearch } = params;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && isAddEditAddressSearch) takePicked();
  }, [isFocused, isAddEditAddressSearch]);

  const lost = useRef<LostAddress>({}).current;
  const confirmLocation = useAction(
    async () => {
      const { position, place } = await pin.pinned();
      if (isForForm) {
        if (!isFixed) setValues((now) => ({ ...now, name: place.name || (addressUnderWay()?.type ?? '') }));
        return () => setIsForm(true);
      }
      const geolocation = { coordinates: [position.longitude, position.latitude] };
      const id = await saveAsDefault({ type: 'HISTORY', name: place.name, driverNotes: '', geolocation, fullAddress: place.fullAddress }, lost);
      if (id) CheckoutStore.setAddressId(id);
      const chosen = { ...position, fullAddress: place.fullAddress };
      const goOn = await leaveFor(chosen);
      LocationStore.setDefaultLocation(chosen);
      return goOn;
    },
    { spinner: false, onFailure: alertError },
  );

  const save = useAction(
    async () => {
      const { position, place } = await pin.pinned();
      const entry = addressUnderWay();
      const type = params.addAddressType?.toUpperCase() ?? (entry?.type === 'HISTORY' ? 'SAVED' : entry?.type) ?? 'HISTORY';
      const editedId = isEdit(params, entry) ? entry?._id : undefined;
      const { addressDetails: details, ...texts } = values;
      const id = await saveAsDefault(
        {
          type,
          ...texts,
          details,
          geolocation: { coordinates: [position.longitude, position.latitude] },
          fullAddress: place.fullAddress,
        },
        lost,
        editedId,
      );
      if (id && !editedId) CheckoutStore.setAddressId(id);
      if (CheckoutStore.store.isAddressCheckout) return leaveFor({ ...position, fullAddress: place.fullAddress });
      return () => {
        navigation.navigate('Address', undefined, { merge: true });
        showAlert({ title: 'Address Saved!' });
      };
    },
    { spinner: false, onFailure: alertError },
  );

  const leavePin = () => (isForForm ? setIsForm(true) : navigation.goBack());
  // The phone's key does the same: what the form holds isn't lost.
  useBackGuard(() => {
    if (isForm || !isForForm) return false;
    leavePin();
    return true;
  });

  /** The pin of a home or work address may lead through the place search, which must find what it belongs to. */
  function movePin() {
    const entry = addressUnderWay();
    const editAddress = params.editAddress ?? entry?.editAddress;
    if (isFixed) {
      LocationStore.setFullAddressDetails({
        type: kind,
        name: pin.place?.name,
        driverNotes: '',
        details: pin.place?.addressDetails ?? '',
        geolocation: { coordinates: [pin.region.longitude, pin.region.latitude] },
        defaultAddress: true,
        fullAddress: pin.place?.fullAddress,
        editAddress,
        ...(editAddress && { _id: entry?._id }),
      });
    }
    setIsForm(false);
  }

  return (
    <BaseScreen fullScreen={!isForm}>
      {isForm ? (
        <AddressForm
          values={values}
          onChange={(changed) => setValues({ ...values, ...changed })}
          fixedKind={isFixed ? (kind === 'HOME' ? 'home' : 'work') : undefined}
          place={pin.shown}
          onPlacePress={movePin}
          onSave={save.run}
          busy={save.busy}
          deletable={isEdit(params, addressUnderWay()) && addressUnderWay()?.type !== 'HISTORY' ? addressUnderWay()?._id : undefined}
        />
      ) : (
        <PinMap
          region={pin.region}
          onMove={pin.onMove}
          place={pin.shown}
          onBack={leavePin}
          onConfirm={confirmLocation.run}
          busy={confirmLocation.busy}
        />
      )}
    </BaseScreen>
  );
}
