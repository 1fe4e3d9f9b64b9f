/**
 * Gives the form of a saved address and the addresses that exist at the start, listed by phone
 * number. addresses builds new objects at every call, so changes made to one result don't reach
 * the next. In these starting lists each number has exactly one default address, and the
 * coordinates go through at, which puts longitude before latitude.
 */
export type Address = {
  _id: string;
  type: string;
  name: string;
  driverNotes?: string;
  details?: string;
  /** Longitude first. */
  geolocation: { type?: string; coordinates: number[] };
  breakdown?: { key: string; value: string }[];
  defaultAddress: boolean;
  fullAddress: string;
};

/**
 * Every field may be left out, while _id and breakdown aren't part of the input at all.
 */
export type AddressInput = Partial<Omit<Address, '_id' | 'breakdown'>>;

const at = (longitude: number, latitude: number) => ({ type: 'Point', coordinates: [longitude, latitude] });

export const addresses = (): Record<string, Address[]> => ({
  // Maria
  '9175550101': [
    {
      _id: 'address-maria-home', type: 'HOME', name: 'Home', details: 'Unit 4B, green gate', driverNotes: 'Please ring twice',
      geolocation: at(121.0587, 14.6417), defaultAddress: true,
      fullAddress: '18 Kalayaan Avenue, Barangay Malaya, Quezon City, Metro Manila 1101',
    },
    {
      _id: 'address-maria-work', type: 'WORK', name: 'Work', details: '12th floor', geolocation: at(121.0244, 14.5547), defaultAddress: false,
      fullAddress: '88 Ayala Avenue, Barangay San Lorenzo, Makati City, Metro Manila 1223',
    },
  ],
  // Jose
  '9175550102': [
    {
      _id: 'address-jose-home', type: 'HOME', name: 'Home', geolocation: at(123.8934, 10.3179), defaultAddress: true,
      fullAddress: '7 Escario Street, Barangay Camputhaw, Cebu City, Cebu 6000',
    },
  ],
  // Carmen lives where nobody delivers.
  '9175550106': [
    {
      _id: 'address-carmen-home', type: 'HOME', name: 'Home', geolocation: at(120.5983, 16.4119), defaultAddress: true,
      fullAddress: '42 Session Road, Barangay Kabayanihan, Baguio City, Benguet 2600',
    },
  ],
});
