/*
 * Holds the rating page's two documents: the query for the tags on offer and the mutation that
 * saves a rating.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './RatingQueries.generated';

/**
 * The tags come grouped by the ratings they suit; Ratings flattens the groups and filters them by
 * the chosen face.
 */
export const GET_RATING_TAGS: TypedDocumentNode<Types.Unnamed_1_Query, Types.Unnamed_1_QueryVariables> = gql`
  query {
    getRatingTags {
      ratingOptions {
        ratingNumber
        tags
      }
    }
  }
`;

/**
 * The ids and the rating are required, and the rating must be a whole number. Tags and notes may
 * be left out.
 */
export const ADD_DOCTOR_RATING: TypedDocumentNode<Types.AddDoctorRatingMutation, Types.AddDoctorRatingMutationVariables> = gql`
  mutation AddDoctorRating($eventId: String!, $userId: String!, $rating: Int!, $doctorId: String!, $tags: [String], $notes: String) {
    addDoctorRating(eventId: $eventId, userId: $userId, rating: $rating, doctorId: $doctorId, tags: $tags, notes: $notes) {
      _id
      eventId
      doctorId
      patientId
      rating
      notes
      tags
      createdAt
      updatedAt
    }
  }
`;
