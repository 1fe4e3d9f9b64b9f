// The country that the stand-in's map knows: a few cities, each a fine net of streets that is the same at every start.
import { chanceOf, pick } from '../chance';
import { distance, type Place } from '../distance';

type City = Place & { name: string; province: string; zip: string };

/**
 * The zip has to differ from city to city, because known builds its ids from it.
 */
const cities: City[] = [
  { name: 'Quezon City', province: 'Metro Manila', zip: '1101', latitude: 14.6417, longitude: 121.0587 },
  { name: 'Manila', province: 'Metro Manila', zip: '1000', latitude: 14.5958, longitude: 120.9822 },
  { name: 'Makati City', province: 'Metro Manila', zip: '1223', latitude: 14.5547, longitude: 121.0244 },
  { name: 'Pasig City', province: 'Metro Manila', zip: '1600', latitude: 14.5764, longitude: 121.0851 },
  { name: 'Taguig City', province: 'Metro Manila', zip: '1630', latitude: 14.5243, longitude: 121.0509 },
  { name: 'Mandaluyong City', province: 'Metro Manila', zip: '1550', latitude: 14.5794, longitude: 121.0359 },
  { name: 'Tagaytay City', province: 'Cavite', zip: '4120', latitude: 14.1153, longitude: 120.9621 },
  { name: 'Baguio City', province: 'Benguet', zip: '2600', latitude: 16.4119, longitude: 120.5983 },
  { name: 'Cebu City', province: 'Cebu', zip: '6000', latitude: 10.3179, longitude: 123.8934 },
  { name: 'Davao City', province: 'Davao del Sur', zip: '8000', latitude: 7.1907, longitude: 125.4553 },
];

const streets = [
  'Mabini', 'Kalayaan', 'Luna', 'Del Pilar', 'Sampaguita', 'Narra', 'Molave', 'Acacia', 'Ilang-Ilang', 'Camia', 'Matalino', 'Maginhawa',
  'Masikap', 'Malakas', 'Bonifacio', 'Jacinto', 'Aguinaldo', 'Quirino', 'Osmena', 'Legarda', 'Rizal', 'Recto', 'Burgos', 'Gomez', 'Zamora',
  'Agoncillo', 'Dahlia', 'Rosal', 'Yakal', 'Kamagong', 'Banaba', 'Talisay', 'Bayani', 'Mayon', 'Makiling', 'Arayat', 'Pinatubo', 'Laguna',
];
const villages = ['San Roque', 'Malaya', 'San Lorenzo', 'Poblacion', 'Santo Nino', 'Bagong Silang', 'San Isidro', 'Maligaya', 'Pag-asa', 'Kapitolyo'];
const landmarks = ['General Hospital', 'Public Market', 'City Hall', 'Town Center', 'Science High School', 'Central Terminal', 'Riverside Park', 'Medical Plaza'];

/** Degrees between two streets; every fifth is an avenue. */
export const BLOCK = 0.0006;

export type Street = { name: string; isAvenue: boolean };

/** The street with this number from the equator, or from Greenwich. */
export function streetAt(direction: 'east' | 'north', number: number): Street {
  // The number is a coordinate divided by BLOCK: latitude 14.6417 lies nearest to row 24403, which
  // is no multiple of five and so is a Street.
  const isAvenue = number % 5 === 0;
  return { name: `${pick(chanceOf(`${direction} ${number}`), streets)} ${isAvenue ? 'Avenue' : 'Street'}`, isAvenue };
}

/**
 * Gives a city however far away it is, so addressAt has to check the distance itself.
 */
const cityOf = (place: Place): City => cities.reduce((best, city) => (distance(city, place) < distance(best, place) ? city : best));

/**
 * A barangay is a square of 0.006 degrees, ten blocks each way. Its row and column are the seed,
 * so all points in it share one name.
 */
const villageOf = ({ latitude, longitude }: Place) => pick(chanceOf(`${Math.floor(latitude / 0.006)} ${Math.floor(longitude / 0.006)}`), villages);

const inCity = (place: Place) => {
  const { name, province, zip } = cityOf(place);
  return `Barangay ${villageOf(place)}, ${name}, ${province} ${zip}`;
};

/** The address of any point on land; nothing far from every city. */
export function addressAt(place: Place): string | undefined {
  if (distance(cityOf(place), place) > 60) return undefined;
  const [row, column] = [place.latitude / BLOCK, place.longitude / BLOCK];
  // Compares how far the point is from the nearest row and from the nearest column, and takes the
  // closer street; a tie goes to the row.
  const alongRow = Math.abs(row - Math.round(row)) <= Math.abs(column - Math.round(column));
  const street = alongRow ? streetAt('east', Math.round(row)) : streetAt('north', Math.round(column));
  // Houses are counted along the other axis, eight to a block, and start again after 160, which is
  // 20 blocks: column 1000.3 gives 8002.4, remainder 2.4, house 3.
  const houses = Math.floor(((alongRow ? column : row) * 8) % 160) + 1;
  return `${houses} ${street.name}, ${inCity(place)}`;
}

type Found = Place & { id: string; name: string; address: string };

/** All that the search knows: landmarks, and the streets around each city's centre. */
const known: Found[] = cities.flatMap((city) => {
  const spots = landmarks.map((kind, i) => {
    // Spreads the landmarks around the centre: latitude goes through -0.0041, 0 and +0.0041 in
    // turn, longitude starts at -0.0108 and grows by 0.0027.
    const place = { latitude: city.latitude + ((i % 3) - 1) * 0.0041, longitude: city.longitude + (i - 4) * 0.0027 };
    return { ...place, name: `${city.name.replace(/ City$/, '')} ${kind}` };
  });
  const row = Math.round(city.latitude / BLOCK);
  // Runs from 20 rows below the centre's to 19 above, with names from streetAt so that the search
  // and addressAt agree.
  const roads = Array.from({ length: 40 }, (_, i) => ({
    latitude: (row + i - 20) * BLOCK,
    longitude: city.longitude + 0.0001,
    name: streetAt('east', row + i - 20).name,
  }));
  const here = { latitude: city.latitude, longitude: city.longitude, name: city.name };
  // The position becomes part of the id: 1101-0 is the city itself, 1 to 8 are its landmarks, 9 to
  // 48 its streets. Reordering or inserting would move ids to other places. The city is recognised
  // by identity, so here must be the very object that was put in the list.
  return [here, ...spots, ...roads].map((place, i) => ({
    ...place,
    id: `${city.zip}-${i}`,
    address: [place.name, place === here ? city.province : inCity(place)].join(', '),
  }));
});

/** The best places for a text, each word of which begins a word of theirs. */
export function findPlaces(text: string): Found[] {
  // Blank text leaves no words, which fits every place, so the first five known come back.
  const words = text.toLowerCase().split(/[\s,]+/).filter(Boolean);
  const fits = ({ address }: Found) => {
    const own = address.toLowerCase().split(/[\s,]+/);
    return words.every((word) => own.some((one) => one.startsWith(word)));
  };
  const names = new Set<string>();
  // Streets of one name can lie in the same barangay, so an address is listed once. names.add
  // returns the set, which is truthy and lets the place through.
  return known.filter((place) => fits(place) && !names.has(place.address) && names.add(place.address)).slice(0, 5);
}

export const placeBy = (id: string): Found | undefined => known.find((place) => place.id === id);
