// The records of this area as they travel. Paths of pictures become addresses that the caller can reach.
import { world } from '../world';
import type { Institution, Specialization } from './catalogue';
import type { Doctor } from './roster';

/**
 * Null stays null. A full address keeps its own host, because the origin serves as a base for bare
 * paths only.
 */
const addressOf = (path: string | null, origin: string) => path && new URL(path, origin).href;

export const specializationRecord = (specialization: Specialization, origin: string) => ({
  ...specialization,
  pictureUrl: addressOf(specialization.pictureUrl, origin),
});

export const institutionRecord = (institution: Institution, origin: string) => ({
  ...institution,
  pictureUrl: addressOf(institution.pictureUrl, origin),
});

/**
 * Looks the names up at the time of asking, so a renamed specialization shows at once. Its ids
 * must exist in the world: a missing one throws here.
 */
export const doctorProfile = (doctor: Doctor, origin: string) => ({
  ...doctor,
  signedUrl: addressOf(doctor.signedUrl, origin),
  specializations: doctor.specializationIds.map((id) => ({ ...world.specializations[id], id, description: world.specializations[id].descriptions })),
  affiliations: doctor.institutionIds.map((id) => ({ ...world.institutions[id], id, descriptions: world.institutions[id].description })),
});

/**
 * The part that both list forms share. It adds _id beside id and puts whole specialization records
 * next to their ids.
 */
const listed = (doctor: Doctor, origin: string) => ({
  ...doctor,
  _id: doctor.id,
  signedUrl: addressOf(doctor.signedUrl, origin),
  specializations: doctor.specializationIds.map((id) => specializationRecord(world.specializations[id], origin)),
});

/**
 * Prices are kept as text and leave here as numbers under another name: price "650" becomes amount
 * 650. The entry is filed under the doctor's main specialization, the first of his ids.
 */
export const doctorSummary = (doctor: Doctor, origin: string) => ({
  ...listed(doctor, origin),
  pricing: [
    {
      isArchived: false,
      specialization: doctor.specializationIds[0],
      prices: doctor.services.map(({ price, ...service }) => ({ ...service, amount: Number(price) })),
    },
  ],
});

/**
 * Unlike the summary, this form sends the services as they are stored, with the price as text and
 * the key specializationId.
 */
export const onDemandDoctor = (doctor: Doctor, origin: string) => ({
  ...listed(doctor, origin),
  pricing: [{ isArchived: false, specializationId: doctor.specializationIds[0], services: doctor.services }],
});
