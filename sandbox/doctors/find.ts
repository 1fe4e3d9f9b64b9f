import { Refusal } from '../area';
import { world } from '../world';
import type { Doctor } from './roster';

export type Paging = { page?: number; limit?: number };
export type DoctorFilter = { specializationId?: string; institutionId?: string; top?: boolean; onDemand?: boolean };
export type SpecializationFilter = { top?: boolean; onDemand?: boolean; searchString?: string };
export type InstitutionFilter = { specializationId?: string; searchString?: string };

const PAGE_SIZE = 10;

export function paged<Item, Sent>(all: Item[], { page = 1, limit = PAGE_SIZE }: Paging, send: (item: Item) => Sent) {
  const totalPages = Math.max(1, Math.ceil(all.length / limit));
  const start = (page - 1) * limit;
  return {
    docs: all.slice(start, start + limit).map(send),
    totalDocs: all.length,
    limit,
    page,
    totalPages,
    pagingCounter: start + 1,
    hasPrevPage: page > 1,
    hasNextPage: page < totalPages,
    prevPage: page > 1 ? page - 1 : null,
    nextPage: page < totalPages ? page + 1 : null,
  };
}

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

const named = (searched: string | undefined, { alias }: { alias: string }) => !searched || alias.toLowerCase().includes(searched.trim().toLowerCase());

export function findSpecializations({ top, onDemand, searchString }: SpecializationFilter) {
  const staffed = onDemand && new Set(findDoctors({ onDemand }).flatMap(({ specializationIds }) => specializationIds));
  return Object.values(world.specializations).filter((one) => (!top || one.top) && (!staffed || staffed.has(one._id)) && named(searchString, one));
}

export const findInstitutions = ({ specializationId, searchString }: InstitutionFilter) =>
  Object.values(world.institutions).filter((one) => (!specializationId || one.specializationIds.includes(specializationId)) && named(searchString, one));
