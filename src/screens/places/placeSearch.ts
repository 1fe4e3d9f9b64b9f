/*
 * Turns a typed text into suggestions, and a chosen suggestion into a position with its full
 * address. Both requests go through one helper, which adds the key and the language and limits the
 * wait. A suggestion has no coordinates, so its place_id has to go to placeDetails for them.
 */
import type { Position } from '../../platform/location/position';
import { address, settings } from '../../services/settings';
import { fetchWithin } from '../../utils/fetchWithin';

export type Prediction = { place_id: string; structured_formatting: { main_text: string; secondary_text?: string } };

const PATIENCE = 15_000;

async function ask<Answer>(path: string, parameters: Record<string, string>): Promise<Answer & { status?: string }> {
  // Key and language come after the spread, so they win over a parameter of the same name.
  // URLSearchParams escapes the text: "a&b" stays one value.
  const query = new URLSearchParams({ ...parameters, key: settings.GOOGLE_API_KEY, language: 'en' });
  const reply = await fetchWithin(PATIENCE, `${address('PLACES_URL')}/maps/api/place/${path}/json?${query}`);
  return reply.json();
}

/** Places in the Philippines whose name or address begins like the text. */
export async function findPlaces(input: string): Promise<Prediction[]> {
  const { status, predictions } = await ask<{ predictions?: Prediction[] }>('autocomplete', { input, components: 'country:ph' });
  // No match is an answer too and gives an empty list. Any other status, or none, throws, so that
  // a failed search doesn't look like an empty one.
  if (status !== 'OK' && status !== 'ZERO_RESULTS') throw new Error('The search for places is not available right now.');
  return predictions ?? [];
}

type Details = { result?: { formatted_address: string; geometry: { location: { lat: number; lng: number } } } };

export async function placeDetails(id: string): Promise<{ position: Position; fullAddress: string }> {
  const { result } = await ask<Details>('details', { place_id: id, fields: 'formatted_address,geometry' });
  if (!result) throw new Error('This place was not found.');
  const { lat: latitude, lng: longitude } = result.geometry.location;
  return { position: { latitude, longitude }, fullAddress: result.formatted_address };
}
