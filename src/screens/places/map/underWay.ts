import { LocationStore } from '../../../stores/LocationStore';
import { capitalized } from '../../../utils/CommonUtils';
import type { PlacesParams } from '../routes';

/** The address that is being added or edited, which outlives a visit of the place search. */
export const addressUnderWay = () => LocationStore.store.FullAddressDetails ?? undefined;

type Entry = ReturnType<typeof addressUnderWay>;
type Params = PlacesParams['AddressMap'];

/** "HOME", "WORK" or another type, in capitals. */
export const kindOf = ({ addAddressType }: Params, entry: Entry) => (addAddressType ?? entry?.type ?? '').toUpperCase();

/** Whether a save changes an entry of the address book; otherwise it adds one. */
export const isEdit = ({ editAddress, isAddEditAddressSearch }: Params, entry: Entry) =>
  Boolean(editAddress || (isAddEditAddressSearch && entry?.editAddress));

export type FormValues = { name: string; addressDetails: string; driverNotes: string };

export function formValues(addAddressType: string | undefined, entry: Entry): FormValues {
  return { name: entry?.name || capitalized(addAddressType ?? ''), addressDetails: entry?.details ?? '', driverNotes: entry?.driverNotes ?? '' };
}
