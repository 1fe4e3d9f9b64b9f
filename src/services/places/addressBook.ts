import {
  DELETE_DELIVERY_ADDRESS, type DeliveryAddressEntry, EDIT_DELIVERY_ADDRESS, GET_DELIVERY_ADDRESSES, LOCATION_SERVICEABLE,
  SAVE_DELIVERY_ADDRESS,
} from '../../graphql/AddressQueries';
import type { DeliveryAddressesAddressInput } from '../../graphql/AddressQueries.generated';
import type { Position } from '../../platform/location/position';
import type { Only } from '../../utils/only';
import { client } from '../client';
import { actChecked, actOnce, failureKind, orNotKnown } from '../failure';

export type Place = Position & { fullAddress: string };

/** What the backend takes. */
export type AddressToSave = Omit<DeliveryAddressesAddressInput, 'defaultAddress' | 'geolocation'> & {
  type: string;
  name: string;
  /** Longitude first. */
  geolocation: { coordinates: number[] };
  fullAddress: string;
};

type Located = { geolocation?: { coordinates?: number[] | null } | null; fullAddress?: string | null };

/** Nothing for an address that was kept without its position. */
export function placeOf({ geolocation, fullAddress }: Located): Place | null {
  const [longitude, latitude] = geolocation?.coordinates ?? [];
  return longitude && latitude ? { latitude, longitude, fullAddress: fullAddress ?? '' } : null;
}

/** Whether medicines are delivered there; nothing when the backend can't be asked. */
export async function isServiceable({ latitude, longitude, fullAddress }: Place): Promise<boolean | null> {
  const { data } = await client
    .query({ query: LOCATION_SERVICEABLE, variables: { latitude, longitude, address: fullAddress } })
    .catch(() => ({ data: undefined }));
  return data?.pharmacyIsLocationServiceable ?? null;
}

async function readBook(): Promise<DeliveryAddressEntry[]> {
  const { data } = await client.query({ query: GET_DELIVERY_ADDRESSES, fetchPolicy: 'network-only' });
  return data?.getDeliveryAddresses?.address ?? [];
}

/** Whether an entry is the default and has all that was sent. */
export function holds(entry: DeliveryAddressEntry, { geolocation, ...texts }: AddressToSave): boolean {
  const kept = entry.geolocation?.coordinates ?? [];
  const isThere = geolocation.coordinates.every((degrees, index) => Math.abs(degrees - (kept[index] ?? NaN)) < 1e-6);
  const isText = (field: keyof typeof texts) => texts[field] === undefined || (entry[field] ?? '') === (texts[field] ?? '');
  return Boolean(entry.defaultAddress) && isThere && (Object.keys(texts) as (keyof typeof texts)[]).every(isText);
}

const findSaved = async (address: AddressToSave, id?: string) =>
  (await readBook()).find((entry) => (!id || entry._id === id) && holds(entry, address))?._id;

/** A new address whose answer got lost: the next try changes it, and adds no second one. `_id` is known once it was found. */
export type LostAddress = { sent?: AddressToSave; _id?: string };

async function send(address: AddressToSave, id?: string): Promise<string | undefined> {
  const asDefault = { ...address, defaultAddress: true };
  if (id) {
    await client.mutate({ mutation: EDIT_DELIVERY_ADDRESS, variables: { addressId: id, address: asDefault } });
    return id;
  }
  const { data } = await client.mutate({ mutation: SAVE_DELIVERY_ADDRESS, variables: { address: asDefault } });
  return data?.saveDeliveryAddress?.address?.find(({ defaultAddress }) => defaultAddress)?._id;
}

/**
 * Saves an address, a new one or the entry with this id, as the person's default. Gives the entry's id.
 * `lost` is kept as long as the person may try again.
 */
export async function saveAsDefault<Address extends AddressToSave>(address: Only<AddressToSave, Address>, lost: LostAddress, id?: string): Promise<string | undefined> {
  if (!id && lost.sent) lost._id ??= await orNotKnown(findSaved(lost.sent));
  const changed = id ?? lost._id;
  const saved = await actChecked(() => send(address, changed), () => findSaved(address, changed)).catch((failure) => {
    if (!changed && failureKind(failure) === 'unanswered') lost.sent = address;
    throw failure;
  });
  if (!id) Object.assign(lost, { sent: undefined, _id: undefined });
  return saved;
}

/** After a lost answer the address book tells whether the entry is gone. For `doubt`, see `actOnce`. */
export async function deleteAddress(id: string, doubt: { open: boolean }): Promise<void> {
  const isGone = async () => (await readBook()).every(({ _id }) => _id !== id) || undefined;
  await actOnce<unknown>(doubt, () => client.mutate({ mutation: DELETE_DELIVERY_ADDRESS, variables: { addressId: id } }), isGone);
}
