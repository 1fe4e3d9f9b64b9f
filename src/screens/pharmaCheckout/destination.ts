/*
 * Turns the chosen address and the buyer's account into the destination of a delivery order.
 * Missing texts become empty strings and missing lists become empty arrays, so the result holds no
 * null in those places. The country code is left out of the phone: 9175550101 becomes 09175550101.
 * Of each breakdown entry only key and value go along.
 */
import type { PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import type { FetchUserDataV2Query } from '../../graphql/pharmacyCheckoutQueries.generated';

type Address = NonNullable<PricedOrder['selectedAddress']>;
type Buyer = NonNullable<FetchUserDataV2Query['fetchUserDataV2']>;

/** What the rider reads beside the address. */
export const riderNote = ({ details, driverNotes }: Pick<Address, 'details' | 'driverNotes'>): string => [details, driverNotes].filter(Boolean).join(' - ');

/** Who gets the delivery, and where: what the rider reads. */
export const destinationOf = (address: Address, buyer: Buyer) => ({
  destinationInfo: {
    smsEnabled: true,
    firstName: buyer.firstName ?? '',
    lastName: buyer.lastName ?? '',
    email: buyer.emailAddress ?? '',
    phone: `0${buyer.mobileNumber?.number ?? ''}`,
    instruction: riderNote(address),
  },
  destinationAddress: {
    geolocation: { type: address.geolocation?.type ?? 'Point', coordinates: [...(address.geolocation?.coordinates ?? [])] },
    fullAddress: address.fullAddress ?? '',
    breakdown: (address.breakdown ?? []).map(({ key, value }) => ({ key, value })),
  },
});
