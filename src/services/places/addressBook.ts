import {
  DELETE_DELIVERY_ADDRESS, type DeliveryAddressEntry, EDIT_DELIVERY_ADDRESS, GET_DELIVERY_ADDRESSES, LOCATION_SERVICEABLE,
  SAVE_DELIVERY_ADDRESS,
} from '../../graphql/AddressQueries';
import type { DeliveryAddressesAddressInput } from '../../graphql/AddressQueries.generated';
import type { Position } from '../../platform/location/position';
import { insist } from '../../utils/flow';
import type { Only } from '../../utils/only';
import { client } from '../client';
import { actChecked, actTillDone, failureKind, orNotKnown, refreshPagesIfRefused, Refused, within } from '../failure';
import { changeKnown } from '../live/changeKnown';
import { type Lost, lostAdditions } from '../lostAdditions';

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

/** Before anything is sent. Whoever saves something is held until it is over: a dead line ends that sooner. */
const readFirst = () => within(30_000, insist(readBook));

function noteBook(change: (entries: DeliveryAddressEntry[]) => DeliveryAddressEntry[]): void {
  changeKnown(GET_DELIVERY_ADDRESSES, ({ getDeliveryAddresses: book }) => book && { getDeliveryAddresses: { ...book, address: change(book.address ?? []) } });
}

function noteDefault(_id: string, { geolocation, ...texts }: AddressToSave): void {
  noteBook((entries) => {
    const before = entries.find((entry) => entry._id === _id);
    const empty = { driverNotes: null, details: null };
    const now = { ...empty, ...before, ...texts, _id, geolocation: { ...before?.geolocation, ...geolocation }, defaultAddress: true };
    const others = entries.map((entry) => (entry === before ? now : { ...entry, defaultAddress: false }));
    return before ? others : [...others, now];
  });
}

/** Whether an entry has all that was sent. */
function holds(entry: DeliveryAddressEntry, { geolocation, ...texts }: AddressToSave): boolean {
  const kept = entry.geolocation?.coordinates ?? [];
  const isThere = geolocation.coordinates.every((degrees, index) => Math.abs(degrees - (kept[index] ?? NaN)) < 1e-6);
  const isText = (field: keyof typeof texts) => texts[field] === undefined || (entry[field] ?? '') === (texts[field] ?? '');
  return isThere && (Object.keys(texts) as (keyof typeof texts)[]).every(isText);
}

const findDefault = async (address: AddressToSave, id?: string) =>
  (await readBook()).find((entry) => (!id || entry._id === id) && entry.defaultAddress && holds(entry, address))?._id;

async function send(address: AddressToSave, id?: string): Promise<string | undefined> {
  const asDefault = { ...address, defaultAddress: true };
  if (id) {
    await client.mutate({ mutation: EDIT_DELIVERY_ADDRESS, variables: { addressId: id, address: asDefault } });
    return id;
  }
  const { data } = await client.mutate({ mutation: SAVE_DELIVERY_ADDRESS, variables: { address: asDefault } });
  return data?.saveDeliveryAddress?.address?.find(({ defaultAddress }) => defaultAddress)?._id;
}

/** Saves a new address, or the entry with this id, as the person's default. Gives the entry's id. */
async function saveAsDefault(address: AddressToSave, id?: string): Promise<string | undefined> {
  const saved = await actChecked(() => send(address, id), () => findDefault(address, id));
  if (saved) noteDefault(saved, address);
  return saved;
}

/** A person has one home and one workplace. */
const isOnlyOne = (type: string) => type === 'HOME' || type === 'WORK';

const lostAddresses = lostAdditions<AddressToSave>(
  (earlier, next) => earlier.type === next.type && (isOnlyOne(next.type) || earlier.fullAddress === next.fullAddress),
);

export type LostAddress = Lost<AddressToSave>;

/** Adds an address as the person's default, and gives its id. `lost` is kept as long as the person may try again. */
export async function addAddress<Address extends AddressToSave>(address: Only<AddressToSave, Address>, lost: LostAddress): Promise<string | undefined> {
  lostAddresses.takeOver(lost, address);
  const { sent, _id } = lost;
  const { type } = address;
  const entries = sent ? await orNotKnown(readBook()) : isOnlyOne(type) ? await readFirst() : [];
  // What a lost try has added is changed: there is no second one.
  lost._id = entries.find((entry) => (_id ? entry._id === _id : sent && holds(entry, sent)))?._id;
  if (!lost._id && isOnlyOne(type) && entries.some((entry) => entry.type === type)) {
    throw refreshPagesIfRefused(new Refused(`There is a ${type.toLowerCase()} address by now. Please go back to your list to change it.`));
  }
  const saved = await saveAsDefault(address, lost._id).catch((failure) => {
    if (!lost._id && failureKind(failure) === 'unanswered') lostAddresses.remember(lost, address);
    throw failure;
  });
  lostAddresses.settle(lost);
  return saved;
}

/**
 * Makes an entry the person's default, with these changes, and gives it as it is then. The backend takes an address as a
 * whole: the rest is sent as it is there now, since another phone may have changed it.
 */
export async function changeAddress<Changes extends Partial<AddressToSave>>(id: string, changes: Only<AddressToSave, Changes>): Promise<AddressToSave> {
  const now = (await readFirst()).find(({ _id }) => _id === id);
  if (!now) throw refreshPagesIfRefused(new Refused('This address is not in your list any more.'));
  const { type, name, driverNotes, details, geolocation, fullAddress } = now;
  const kept = { type: type ?? '', name: name ?? '', driverNotes, ...(details && { details }), fullAddress: fullAddress ?? '' };
  const address = { ...kept, geolocation: { coordinates: geolocation?.coordinates ?? [] }, ...changes };
  await saveAsDefault(address, id);
  return address;
}

export async function deleteAddress(id: string): Promise<void> {
  const isGone = async () => (await readBook()).every(({ _id }) => _id !== id);
  await actTillDone(() => client.mutate({ mutation: DELETE_DELIVERY_ADDRESS, variables: { addressId: id } }), isGone);
  noteBook((entries) => entries.filter(({ _id }) => _id !== id));
}
