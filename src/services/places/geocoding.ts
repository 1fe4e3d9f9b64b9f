/*
 * Turns a map position into a readable address by asking the Google geocoding endpoint under the
 * configured host, and takes the first result alone.
 */
import type { Position } from '../../platform/location/position';
import { fetchWithin } from '../../utils/fetchWithin';
import { address, settings } from '../settings';

export type AddressDetails = { name: string; fullAddress: string };

const PATIENCE = 15_000;

/** The address of a point on the map. A point without one fails with "Not found.". */
export async function getAddressFromCoordinates({ latitude, longitude }: Position): Promise<AddressDetails> {
  const query = new URLSearchParams({ address: `${latitude},${longitude}`, key: settings.GOOGLE_API_KEY });
  const reply = await fetchWithin(PATIENCE, `${address('GEOCODING_URL')}/maps/api/geocode/json?${query}`);
  const { status, results } = (await reply.json()) as { status?: string; results?: { formatted_address?: string }[] };
  const fullAddress = results?.[0]?.formatted_address;
  if (status !== 'OK' || !fullAddress) throw new Error('Not found.');
  // The name is what stands before the first comma: "12 Hill St, Cebu" gives "12 Hill St", and
  // without a comma the whole address.
  return { name: fullAddress.split(',')[0], fullAddress };
}
