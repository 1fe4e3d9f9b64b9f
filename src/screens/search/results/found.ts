// What a search has found, as the rows and pages of other areas know it.
import type { DoctorSummary, InstitutionRecord, SpecializationRecord } from '../../../graphql/doctorRecords';
import type { FoundDoctor, FoundInstitution, FoundSpecialization } from '../graphql/SearchQueries';

/** Without what is personal: it has no business in a page's params. */
export const asDoctor = ({ _id, firstName, lastName, middleName, prefix, suffix, pricing, specializations, signedUrl }: FoundDoctor): DoctorSummary => ({
  _id, firstName, lastName, middleName, prefix, suffix, pricing, specializations, signedUrl, rating: null,
});

export const asInstitution = (institution: FoundInstitution): InstitutionRecord => ({
  ...institution,
  description: institution.descriptions,
  pictureUrl: null,
  specializationIds: null,
});

export const asSpecialization = (specialization: FoundSpecialization): SpecializationRecord => ({
  ...specialization,
  assets: null,
  users: null,
  pictureUrl: null,
});
