/**
 * Estimates the distance between two places given in degrees, treating the ground between them as
 * flat.
 */
export type Place = { latitude: number; longitude: number };

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** In kilometres, exact enough for a country. */
export function distance(one: Place, other: Place): number {
  // Meridians draw together towards the poles, so the east-west part shrinks with the cosine of
  // the middle latitude.
  const east = radians(other.longitude - one.longitude) * Math.cos(radians((one.latitude + other.latitude) / 2));
  return 6371 * Math.hypot(east, radians(other.latitude - one.latitude));
}
