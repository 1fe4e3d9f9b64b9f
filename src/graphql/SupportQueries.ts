/*
 * Gathers what the support screens ask of the backend: chat credentials, the profile shown to
 * agents, support tickets, plan checks, the fee for ending a plan early and the list of add-ons.
 * Credentials are either read or created, and both ways give the same three fields. The types take
 * the nulls off results so that screens can work with plain records.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './SupportQueries.generated';

/**
 * The fee together with the figures and usage rows behind it, once the answer is known not to be
 * null.
 */
export type PreTerminationFeeQuote = NonNullable<Types.PreTerminationFeeQuery['preTerminationFee']>;

/**
 * One element of `skuList.data`. The generated type is called DataQuery because the operation
 * below is named `Data`.
 */
export type AddOnSku = NonNullable<NonNullable<Types.DataQuery['skuList']>['data']>[number];

/**
 * Only reads credentials. Creating them is the separate mutation below, which takes the same
 * `userId`.
 */
export const SendBirdCredentials: TypedDocumentNode<Types.SendBirdCredentialsQuery, Types.SendBirdCredentialsQueryVariables> = gql`
  query SendBirdCredentials($userId: String!) {
    sendBirdCredentials(userId: $userId) {
      access_token
      nickname
      user_id
    }
  }
`;

/**
 * Selects the same fields as SendBirdCredentials, so a caller can go on with either answer in the
 * same way.
 */
export const CREATE_SENDBIRD_CREDS: TypedDocumentNode<
  Types.CreateSendBirdCredentialsMutation,
  Types.CreateSendBirdCredentialsMutationVariables
> = gql`
  mutation CreateSendBirdCredentials($userId: String!) {
    createSendBirdCredentials(userId: $userId) {
      access_token
      user_id
      nickname
    }
  }
`;

/** What agents are told about the person. */
export const UserData: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      _id
      firstName
      emailAddress
      lastName
      middleName
      mobileNumber {
        number
        countryCode
      }
    }
  }
`;

/**
 * The profile without its null. Single fields such as `mobileNumber` can still need a check of
 * their own.
 */
export type ShortProfile = NonNullable<Types.FetchUserDataV2Query['fetchUserDataV2']>;

/**
 * The field has no selection set, so its value arrives whole and the query doesn't spell out its
 * shape. `limit` and `offset` page through the tickets.
 */
export const UserSendbirdTickets: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($sendbirdId: String!, $group: String, $limit: Int, $offset: Int, $order: String) {
    sendbirdGetTicket(sendbirdId: $sendbirdId, group: $group, limit: $limit, offset: $offset, order: $order)
  }
`;

/**
 * Score and comment are both required: a rating without words still has to send a string.
 */
export const SendbirdUpdateTicket: TypedDocumentNode<Types.SendbirdUpdateTicketMutation, Types.SendbirdUpdateTicketMutationVariables> = gql`
  mutation SendbirdUpdateTicket($ticketId: Int!, $score: Int!, $comment: String!) {
    sendbirdUpdateTicket(ticketId: $ticketId, score: $score, comment: $comment)
  }
`;

/**
 * `userId` may be left out, but `planId` must be one of the PlanOptions values.
 */
export const VerifyActivePlan: TypedDocumentNode<Types.VerifyActivePlanQuery, Types.VerifyActivePlanQueryVariables> = gql`
  query VerifyActivePlan($planId: PlanOptions!, $userId: String) {
    verifyActivePlan(planId: $planId, userId: $userId) {
      planId
      status
      userId
    }
  }
`;

/**
 * Takes the numeric subscription id, not a plan id. Each row of `usagesBreakdown` tells how often
 * one SKU was used and its retail price.
 */
export const PreTerminationFee: TypedDocumentNode<Types.PreTerminationFeeQuery, Types.PreTerminationFeeQueryVariables> = gql`
  query PreTerminationFee($subsId: Int!) {
    preTerminationFee(subsId: $subsId) {
      totalRetailPriceOfConsumedEntitlements
      totalPaidToDate
      preterminationFee
      usagesBreakdown {
        subscriptionPlanName
        skuName
        skuRetailPrice
        consumedCount
      }
    }
  }
`;

/**
 * Takes no variables and has no paging. `publish` and `status` come with each SKU, so any
 * filtering by them is up to the caller.
 */
export const SKUList: TypedDocumentNode<Types.DataQuery, Types.DataQueryVariables> = gql`
  query Data {
    skuList {
      data {
        id
        benefit
        description
        price
        temp_scheduling
        temp_price_schedules
        tags
        publish
        status {
          id
          code
          description
          refunded
          emrClosed
          pending
          deleted
          success
          failed
        }
        plan_inclusions
        current_snapshot
      }
    }
  }
`;
