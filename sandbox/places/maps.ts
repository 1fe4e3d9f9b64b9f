/*
 * Answers map requests from the sandbox's own city data. Query texts are parsed, looked up in the
 * city, and reshaped into the status-and-result form of a map service; nothing found is told by
 * the status, not by an error. Tiles of the plan are drawn on request as SVG.
 */
import { Reply, route } from '../area';
import { addressAt, findPlaces, placeBy } from './city';
import { planTile } from './plan';

/**
 * Reads "14.6,121.03" as latitude, then longitude. A missing or half-given pair leaves the
 * longitude undefined, which is not finite, so the result is undefined.
 */
const coordinates = (text: string | null) => {
  const [latitude, longitude] = (text ?? '').split(',').map(Number);
  return Number.isFinite(latitude) && Number.isFinite(longitude) ? { latitude, longitude } : undefined;
};

/** The map services: an address for a point, places for a text, and the plan that browsers show. */
export const mapRoutes = [
  route('GET /google/maps/api/geocode/json', undefined, ({ query }) => {
    const place = coordinates(query.get('address'));
    const found = place && addressAt(place);
    return found ? { status: 'OK', results: [{ formatted_address: found }] } : { status: 'ZERO_RESULTS', results: [] };
  }),
  route('GET /google/maps/api/place/autocomplete/json', undefined, ({ query }) => {
    // The slice relies on an address that begins with the name and a two-character separator:
    // after a name of 5 characters the rest starts at index 7.
    const predictions = findPlaces(query.get('input') ?? '').map(({ id, name, address }) => ({
      place_id: id,
      description: address,
      structured_formatting: { main_text: name, secondary_text: address.slice(name.length + 2) },
    }));
    return { status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS', predictions };
  }),
  route('GET /google/maps/api/place/details/json', undefined, ({ query }) => {
    const place = placeBy(query.get('place_id') ?? '');
    if (!place) return { status: 'NOT_FOUND' };
    const location = { lat: place.latitude, lng: place.longitude };
    return { status: 'OK', result: { formatted_address: place.address, geometry: { location } } };
  }),
  route('GET /maps/plan/:column/:row', undefined, ({ params }) => new Reply(planTile(Number(params.column), Number(params.row)), 'image/svg+xml')),
];
