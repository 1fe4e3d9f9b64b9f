import {
  DELETE_DELIVERY_ADDRESS, type DeliveryAddressEntry, EDIT_DELIVERY_ADDRESS, GET_DELIVERY_ADDRESSES, LOCATION_SERVICEABLE,
  SAVE_DELIVERY_ADDRESS,
} from '../../graphql/AddressQueries';
import type { Position } from '../../platform/location/position';
import { client } from '../client';
import { actOnce, failureKind } from '../failure';

export type Place = Position & { fullAddress: string };

export type AddressToSave = {
  type: string;
  name: string;
  driverNotes?: string | null;
  details?: string | null;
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

const isSame = (entry: DeliveryAddressEntry, { name, fullAddress, type }: AddressToSave) =>
  entry.name === name && entry.fullAddress === fullAddress && entry.type === type;

/** After a lost answer only the address book tells whether an address was saved. */
async function findSaved(address: AddressToSave, id?: string): Promise<string | undefined> {
  const { data } = await client.query({ query: GET_DELIVERY_ADDRESSES, fetchPolicy: 'network-only' });
  const saved = data?.getDeliveryAddresses?.address?.find((entry) => entry.defaultAddress && isSame(entry, address));
  return id && saved?._id !== id ? undefined : saved?._id;
}

async function send(address: AddressToSave, id?: string): Promise<string | undefined> {
  const asDefault = { ...address, defaultAddress: true };
  if (id) {
    await client.mutate({ mutation: EDIT_DELIVERY_ADDRESS, variables: { addressId: id, address: asDefault } });
    return id;
  }
  const { data } = await client.mutate({ mutation: SAVE_DELIVERY_ADDRESS, variables: { address: asDefault } });
  return data?.saveDeliveryAddress?.address?.find(({ defaultAddress }) => defaultAddress)?._id;
}

/** Saves an address, a new one or the entry with this id, as the person's default. Gives the entry's id. */
export async function saveAsDefault(address: AddressToSave, id?: string): Promise<string | undefined> {
  try {
    return await send(address, id);
  } catch (failure) {
    if (failureKind(failure) !== 'unanswered') throw failure;
    const saved = await findSaved(address, id).catch(() => undefined);
    if (!saved) throw failure;
    return saved;
  }
}

/** After a lost answer the address book tells whether the entry is gone. For `doubt`, see `actOnce`. */
export async function deleteAddress(id: string, doubt: { open: boolean }): Promise<void> {
  const isGone = async () => {
    const { data } = await client.query({ query: GET_DELIVERY_ADDRESSES, fetchPolicy: 'network-only' });
    return (data?.getDeliveryAddresses?.address ?? []).every(({ _id }) => _id !== id) || undefined;
  };
  await actOnce<unknown>(doubt, () => client.mutate({ mutation: DELETE_DELIVERY_ADDRESS, variables: { addressId: id } }), isGone);
}
