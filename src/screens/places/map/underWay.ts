import { formStart } from '../../../services/personChanges';
import { placeOf } from '../../../services/places/addressBook';
import { LocationStore } from '../../../stores/LocationStore';
import { capitalized } from '../../../utils/CommonUtils';
import type { PlacesParams } from '../routes';
import type { Pinned } from './usePin';

/** The address that is being added or edited, which outlives a visit of the place search. */
export const addressUnderWay = () => LocationStore.store.FullAddressDetails ?? undefined;

type Entry = ReturnType<typeof addressUnderWay>;
type Params = PlacesParams['AddressMap'];

/** "HOME", "WORK" or another type, in capitals. */
export const kindOf = ({ addAddressType }: Params, entry: Entry) => (addAddressType ?? entry?.type ?? '').toUpperCase();

/** Whether a save changes an entry of the address book; otherwise it adds one. */
export const isEdit = ({ editAddress, isAddEditAddressSearch }: Params, entry: Entry) =>
  Boolean(editAddress || (isAddEditAddressSearch && entry?.editAddress));

/** Where an entry is; nothing for one that was kept without its position. */
export function pinnedOf(entry: Entry): Pinned | null {
  const place = entry && placeOf(entry);
  if (!place) return null;
  const { fullAddress, ...position } = place;
  return { position, place: { name: entry.name ?? '', fullAddress } };
}

/** A place as one value of the form. */
export const whereIs = ({ position, place }: Pinned) => `${position.latitude} ${position.longitude} ${place.fullAddress}`;

/** With what the form began: only what differs from it is changed. */
export function startOf(entry: Entry) {
  const pinned = pinnedOf(entry);
  return formStart(entry?._id ?? '', { ...entry, where: pinned && whereIs(pinned) });
}

export type FormValues = { name: string; addressDetails: string; driverNotes: string };

export function formValues(addAddressType: string | undefined, entry: Entry): FormValues {
  return { name: entry?.name || capitalized(addAddressType ?? ''), addressDetails: entry?.details ?? '', driverNotes: entry?.driverNotes ?? '' };
}
