/*
 * Crosses a short list of towns with the pharmacies of the catalogue, so that each pharmacy has
 * one branch in each town, and picks out those within reach of a place. The list is built once, on
 * load. Branch ids join pharmacy and town, as in vlr-makati, and cart lines store them.
 */
import { distance, type Place } from '../distance';
import { type PartnerId, partners } from './catalogue';

/** How far a branch delivers, in kilometres. */
const REACH = 25;

export type BranchEntry = Place & { id: string; partner: PartnerId; alias: string };

const towns: (Place & { id: string; name: string })[] = [
  { id: 'quezon-city', name: 'Quezon City', latitude: 14.6507, longitude: 121.0494 },
  { id: 'makati', name: 'Makati', latitude: 14.5547, longitude: 121.0244 },
  { id: 'cebu', name: 'Cebu City', latitude: 10.3157, longitude: 123.8854 },
];

/**
 * Branches in one town share its coordinates, so a place reaches all of them or none.
 */
export const branches: readonly BranchEntry[] = towns.flatMap(({ id, name, latitude, longitude }) =>
  (Object.keys(partners) as PartnerId[]).map((partner) => ({
    id: `${partner}-${id}`,
    partner,
    alias: `${partners[partner].alias} ${name}`,
    latitude,
    longitude,
  })),
);

/** A pharmacy's branches that deliver to a place, the nearest first. */
export const branchesNear = (partner: PartnerId, place: Place): BranchEntry[] =>
  branches
    .filter((branch) => branch.partner === partner && distance(branch, place) <= REACH)
    .sort((one, other) => distance(one, place) - distance(other, place));
