import { distance, type Place } from '../distance';

/** Where riders go: so many kilometres around these places. */
const cities: (Place & { reach: number })[] = [
  { latitude: 14.6, longitude: 121.03, reach: 25 },
  { latitude: 10.32, longitude: 123.9, reach: 15 },
];

export const isServed = (place: Place): boolean => cities.some((city) => distance(city, place) <= city.reach);
