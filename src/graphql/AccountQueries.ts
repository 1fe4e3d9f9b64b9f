/*
 * Holds the GraphQL documents for the profile, the plans and subscriptions, and the payment cards,
 * each typed by its generated result and variables. The larger ones are put together from
 * fragments: a document spreads a fragment by name and appends its definition at the end, along
 * with those that the fragment itself spreads. Where two appended fragments bring the same third
 * one, `gql` keeps a single copy, provided that the text is the same. A fragment's name therefore
 * has to stay unique, and a different choice of fields needs a new name.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PERSON } from './personRecord';
import type * as Types from './AccountQueries.generated';

/**
 * The fields of `PersonFields` come from the shared record of a person; a field added there is
 * asked for here too.
 */
export const FETCH_USER_DATA_V2: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      _id
      ...PersonFields
      verifiedEmail
      nickname
      vlrId
      relationship
    }
  }
  ${PERSON}
`;

/** The earlier shape of the profile. */
export const FETCH_USER_DATA: TypedDocumentNode<Types.FetchUserDataQuery, Types.FetchUserDataQueryVariables> = gql`
  query fetchUserData {
    fetchUserData {
      externalIds {
        client
        value
      }
      piiData
      demographicsData
    }
  }
`;

/**
 * The full period, with `intervals`. `PlanTermFields` below is the same without it and has its own
 * name for that reason.
 */
const PLAN_PERIOD = gql`
  fragment PlanPeriodFields on PlanPeriod {
    id
    type
    length
    price
    intervals
  }
`;

/**
 * Spreads `RecordStatusFields` without bringing its definition. Whoever appends this fragment must
 * append `RECORD_STATUS` as well, as `PLAN` and `PLAN_TERMS` do, or the server refuses the
 * document for an unknown fragment.
 */
const PLAN_TARIFF = gql`
  fragment PlanTariffFields on PlanTariff {
    id
    operatorTariff
    operatorReference
    value
    status {
      ...RecordStatusFields
    }
    createdAt
    currentSnapshot
  }
`;

/**
 * Shared by plans, tariffs and subscriptions, so a field added or removed here changes each
 * document that is built on them.
 */
const RECORD_STATUS = gql`
  fragment RecordStatusFields on RecordStatus {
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
`;

/** A plan, whoever sells or holds it. */
export const PLAN = gql`
  fragment PlanFields on SubscriptionPlan {
    id
    name
    tagline
    description
    preTerminationFee
    retailOffer
    dependents
    discountTariffs {
      ...PlanTariffFields
    }
    discountPeriod {
      ...PlanPeriodFields
    }
    recurringTariffs {
      ...PlanTariffFields
    }
    recurringPeriod {
      ...PlanPeriodFields
    }
    lockInPeriod {
      ...PlanPeriodFields
    }
    benefits
    vouchers
    prerequisitePlans
    status {
      ...RecordStatusFields
    }
    createdAt
    currentSnapshot
  }
  ${PLAN_TARIFF}
  ${PLAN_PERIOD}
  ${RECORD_STATUS}
`;

/**
 * Follows the fragment: a field has to be added to `PLAN` and the types generated anew before code
 * can read it.
 */
export type SubscriptionPlan = Types.PlanFieldsFragment;

/**
 * For `PLAN_TERMS`, which also leaves out the tagline and the description of the plan. Code that
 * takes a full `SubscriptionPlan` can't be fed from those answers.
 */
const PLAN_TERM = gql`
  fragment PlanTermFields on PlanPeriod {
    id
    type
    length
    price
  }
`;

/** What the answers about a plan that ends or changes hold of it. */
export const PLAN_TERMS = gql`
  fragment PlanTermsFields on SubscriptionPlan {
    id
    name
    preTerminationFee
    retailOffer
    dependents
    discountTariffs {
      ...PlanTariffFields
    }
    discountPeriod {
      ...PlanTermFields
    }
    recurringTariffs {
      ...PlanTariffFields
    }
    recurringPeriod {
      ...PlanTermFields
    }
    lockInPeriod {
      ...PlanTermFields
    }
    benefits
    vouchers
    prerequisitePlans
    status {
      ...RecordStatusFields
    }
    createdAt
    currentSnapshot
  }
  ${PLAN_TERM}
  ${PLAN_TARIFF}
  ${RECORD_STATUS}
`;

/** A subscription, as it is bought. */
export const SUBSCRIPTION = gql`
  fragment SubscriptionFields on UserSubscription {
    id
    correlator
    recurringPaymentId
    expiry
    nextAction
    nextDate
    retryCount
    retryDays
    subscribeDate
    activateDate
    resumeDate
    campaign
    referrer
    channel
    authenticationId
    status {
      ...RecordStatusFields
    }
  }
  ${RECORD_STATUS}
`;

/** The same with what its later life brings. */
export const SUBSCRIPTION_RECORD = gql`
  fragment SubscriptionRecordFields on UserSubscription {
    ...SubscriptionFields
    userDetailId
    trialDate
    unsubscribeDate
    suspendDate
    unsubscribeChannel
    tokenId
  }
  ${SUBSCRIPTION}
`;

/** One that was just bought lacks some of it. */
export type HeldPlan = Types.SubscriptionFieldsFragment & {
  /**
   * What a purchase answers with is required, the rest optional: `expiry` keeps its type, while
   * `tokenId` or `suspendDate` may be missing. `isLegacy` is added by hand because it stands in
   * the query below and in neither fragment.
   */
  subscriptionPlan?: SubscriptionPlan | null;
} & Partial<Omit<Types.SubscriptionRecordFieldsFragment, keyof Types.SubscriptionFieldsFragment>> & { isLegacy?: boolean | null };

/**
 * The filter may be left out, as its type allows null. Both `SUBSCRIPTION_RECORD` and `PLAN` bring
 * `RECORD_STATUS`, which ends up in the document once.
 */
export const SubscriptionPlansCurrent: TypedDocumentNode<Types.SubscriptionPlansCurrentQuery, Types.SubscriptionPlansCurrentQueryVariables> = gql`
  query SubscriptionPlansCurrent($filter: SubscriptionStatusFilter) {
    subscriptionPlansCurrent(filter: $filter) {
      ...SubscriptionRecordFields
      isLegacy
      subscriptionPlan {
        ...PlanFields
      }
    }
  }
  ${SUBSCRIPTION_RECORD}
  ${PLAN}
`;

/**
 * The plans lie one level deeper than in the query above, under `data`.
 */
export const SubscriptionPlanListQuery: TypedDocumentNode<Types.SubscriptionPlanListQuery, Types.SubscriptionPlanListQueryVariables> = gql`
  query SubscriptionPlanList {
    subscriptionPlanList {
      data {
        ...PlanFields
      }
    }
  }
  ${PLAN}
`;

/**
 * `id` and `tokenId` are separate fields; a subscription's record names a `tokenId` too. The
 * number of the card comes masked.
 */
export const TokenizedPaymentCards: TypedDocumentNode<Types.TokenizedPaymentCardsQuery, Types.TokenizedPaymentCardsQueryVariables> = gql`
  query TokenizedPaymentCards {
    tokenizedPaymentCards {
      id
      tokenId
      customerId
      maskedCardNumber
      clientId
      paymentProcessor
      isDefault
      updatedAt
      createdAt
    }
  }
`;

/**
 * The answer has the address but no id, so with its default keys Apollo can't match it to a cached
 * profile: that one has to be read again or updated by hand.
 */
export const UpdateProfileEmailAddress: TypedDocumentNode<Types.UpdateUserProfileMutation, Types.UpdateUserProfileMutationVariables> = gql`
  mutation UpdateUserProfile($userId: String!, $emailAddress: String) {
    updateUserProfile(userId: $userId, emailAddress: $emailAddress) {
      emailAddress
    }
  }
`;

/**
 * The photo travels as a variable of the `Upload` type, which needs a link that can send files.
 * Nothing about the stored picture comes back, so the profile must be read again to show it.
 */
export const UpdateProfilePhoto: TypedDocumentNode<Types.UploadUserProfilePhotoMutation, Types.UploadUserProfilePhotoMutationVariables> = gql`
  mutation UploadUserProfilePhoto($photo: Upload!, $userId: String!) {
    uploadUserProfilePhoto(photo: $photo, userId: $userId) {
      relationship
    }
  }
`;
