/*
 * Defines the shared fragments for doctors, specializations and institutions, with their record
 * types. Documents that spread one must also interpolate it, and a field added here reaches each
 * of them.
 */
import { gql } from '@apollo/client';

import type * as Types from './doctorRecords.generated';

/** A doctor as the lists have it. */
export type DoctorSummary = Types.DoctorSummaryFieldsFragment;
export type SpecializationRecord = Types.SpecializationFieldsFragment;
export type InstitutionRecord = Types.InstitutionFieldsFragment;

/**
 * The nested specializations leave out `users`; code that needs it must take a
 * SpecializationRecord.
 */
export const DOCTOR_SUMMARY = gql`
  fragment DoctorSummaryFields on DoctorSummary {
    _id
    firstName
    lastName
    middleName
    prefix
    suffix
    signedUrl
    pricing {
      isArchived
      prices {
        amount
        type
        unit
        enabled
      }
      specialization
    }
    rating
    specializations {
      _id
      name
      assets
      alias
      descriptions
      isArchived
      pictureUrl
    }
  }
`;

export const SPECIALIZATION = gql`
  fragment SpecializationFields on Specialization {
    _id
    name
    assets
    alias
    descriptions
    isArchived
    users
    pictureUrl
  }
`;

/**
 * Carries only the ids of its specializations, so names have to be looked up elsewhere.
 */
export const INSTITUTION = gql`
  fragment InstitutionFields on Institution {
    _id
    name
    alias
    description
    isArchived
    pictureUrl
    specializationIds
  }
`;
