import type { DeliveryAddressEntry } from '../graphql/AddressQueries';
import type { Position } from '../platform/location/position';
import type { AddressDetails } from '../services/places/geocoding';
import { userStore } from './userStore';

/** The delivery address that the map screen adds or edits. */
type AddressUnderWay = Partial<DeliveryAddressEntry> & { editAddress?: boolean };

type Location = {
  /** Where the phone is, or a place that was picked in the search. */
  CurrentLocation: { Longlat: Position | null; AddressDetails: AddressDetails | null };
  /** The default delivery address: every request of the pharmacy carries its coordinates. */
  DefaultLocation: { longitude: number | null; latitude: number | null; fullAddress: string | null };
  FullAddressDetails: AddressUnderWay | null;
};

const store = userStore<Location>(() => ({
  CurrentLocation: { Longlat: null, AddressDetails: null },
  DefaultLocation: { longitude: null, latitude: null, fullAddress: null },
  FullAddressDetails: null,
}));

/** What isn't given keeps its value. */
export const LocationStore = {
  store,
  setCurrentLocation({ Longlat, AddressDetails }: Partial<Location['CurrentLocation']>): void {
    if (Longlat) store.CurrentLocation.Longlat = Longlat;
    if (AddressDetails) store.CurrentLocation.AddressDetails = AddressDetails;
  },
  setDefaultLocation({ longitude, latitude, fullAddress }: Partial<Location['DefaultLocation']>): void {
    if (longitude) store.DefaultLocation.longitude = longitude;
    if (latitude) store.DefaultLocation.latitude = latitude;
    if (fullAddress) store.DefaultLocation.fullAddress = fullAddress;
  },
  setFullAddressDetails: (address: AddressUnderWay | null) => void (store.FullAddressDetails = address),
};
