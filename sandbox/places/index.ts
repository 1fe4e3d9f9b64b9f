/*
 * Keeps each caller's delivery addresses and answers whether a point lies where riders go. The
 * resolvers reach the addresses through a list in the shared world that is kept under the caller's
 * mobile number, so a caller can't read or change another number's addresses. Saving and editing
 * both pass through one merging step, which checks the coordinates and moves the default mark
 * before it writes. The map routes are handed on with the area.
 */
import { randomUUID } from 'node:crypto';

import { type Area, type Context, Refusal } from '../area';
import { world } from '../world';
import { type Address, type AddressInput, addresses } from './addresses';
import { mapRoutes } from './maps';
import { isServed } from './served';

declare module '../world' {
  interface World {
    /** Delivery addresses by mobile number. */
    addresses: Record<string, Address[]>;
  }
}

/**
 * Gives the live list and not a copy, so a push or a changed field lands in the world. The first
 * call for a number stores an empty list.
 */
const bookOf = ({ caller }: Context): Address[] => (world.addresses[caller.number] ??= []);

/**
 * An id from another number's list is refused just like an unknown one, because the search covers
 * the caller's own list.
 */
function ownAddress(context: Context, id: string): Address {
  const address = bookOf(context).find(({ _id }) => _id === id);
  if (!address) throw new Refusal('This address is not in your list any more.', 404);
  return address;
}

/** There is one default address at most. */
function keep(context: Context, address: Address, changes: AddressInput): Address {
  // Null and undefined fields are dropped, so an edit leaves them as they were; a null can't clear
  // a field.
  const given = Object.fromEntries(Object.entries(changes).filter(([, value]) => value != null)) as Partial<Address>;
  // Longitude comes first in the pair. The negated test also refuses missing numbers: a fresh
  // address has no coordinates, so without a geolocation both are undefined, Math.abs gives NaN
  // and the comparison fails.
  const [longitude, latitude] = (given.geolocation ?? address.geolocation).coordinates;
  if (!(Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180)) throw new Refusal('This address has no place on the map.');
  // Runs before the assignment, because an edited address is in this list too and gets its own
  // mark back from the given fields.
  if (given.defaultAddress) for (const other of bookOf(context)) other.defaultAddress = false;
  return Object.assign(address, given);
}

export const places: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getDeliveryAddresses: (_, __, context) => ({ _id: `addresses-${context.caller.user._id}`, address: bookOf(context) }),
      getDefaultDeliveryAddress: (_, __, context) => bookOf(context).find(({ defaultAddress }) => defaultAddress) ?? null,
      pharmacyIsLocationServiceable: (_, place: { latitude: number; longitude: number }) => isServed(place),
    },
    Mutation: {
      saveDeliveryAddress(_, { address }: { address: AddressInput }, context) {
        const fresh: Address = { _id: randomUUID(), type: 'SAVED', name: '', geolocation: { coordinates: [] }, defaultAddress: false, fullAddress: '' };
        // Merged before the push, so a refused address never enters the list.
        const kept = keep(context, fresh, address);
        bookOf(context).push(kept);
        return { _id: `addresses-${context.caller.user._id}`, address: bookOf(context) };
      },
      editDeliveryAddress: (_, { addressId, address }: { addressId: string; address: AddressInput }, context) =>
        keep(context, ownAddress(context, addressId), address),
      deleteDeliveryAddress(_, { addressId }: { addressId: string }, context) {
        const gone = ownAddress(context, addressId);
        world.addresses[context.caller.number] = bookOf(context).filter((address) => address !== gone);
        return gone;
      },
    },
  },
  routes: mapRoutes,
  seed: () => ({ addresses: addresses() }),
};
