/*
 * Looks up doctors, specializations and institutions in the current world for the resolvers. A
 * filter that is left out, false or empty lets everything through, and those given must all match.
 * Results are the world's own objects in new arrays: sorting a result is harmless, changing a
 * record changes the world.
 */
import { Refusal } from '../area';
import { world } from '../world';
import type { Doctor } from './roster';

export type DoctorFilter = { specializationId?: string; institutionId?: string; top?: boolean; onDemand?: boolean };
export type SpecializationFilter = { top?: boolean; onDemand?: boolean; searchString?: string };
export type InstitutionFilter = { specializationId?: string; searchString?: string };

export function doctorBy(id: string): Doctor {
  const doctor = world.doctors[id];
  if (!doctor) throw new Refusal('This doctor is not with us any more.', 404);
  return doctor;
}

export const findDoctors = ({ specializationId, institutionId, top, onDemand }: DoctorFilter) =>
  Object.values(world.doctors).filter(
    (doctor) =>
      (!specializationId || doctor.specializationIds.includes(specializationId)) &&
      (!institutionId || doctor.institutionIds.includes(institutionId)) &&
      (!top || doctor.rating >= 4.8) &&
      (!onDemand || doctor.isOnDemand),
  );

/**
 * The search is trimmed and ignores case, so " CARE " finds an alias containing "care", and blanks
 * alone match everything.
 */
const named = (searched: string | undefined, { alias }: { alias: string }) => !searched || alias.toLowerCase().includes(searched.trim().toLowerCase());

export function findSpecializations({ top, onDemand, searchString }: SpecializationFilter) {
  // Counts secondary fields too: an available cardiologist also makes internal medicine staffed.
  // Without onDemand this stays falsy and the check below is skipped.
  const staffed = onDemand && new Set(findDoctors({ onDemand }).flatMap(({ specializationIds }) => specializationIds));
  return Object.values(world.specializations).filter((one) => (!top || one.top) && (!staffed || staffed.has(one._id)) && named(searchString, one));
}

export const findInstitutions = ({ specializationId, searchString }: InstitutionFilter) =>
  Object.values(world.institutions).filter((one) => (!specializationId || one.specializationIds.includes(specializationId)) && named(searchString, one));
