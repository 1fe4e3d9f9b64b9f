/*
 * Reads what surrounds a consultation: its event, its price, its tips and the snapshot of its
 * payment. On the way to paying, the on-demand prices come first, then the order summary works out
 * the total for a reserved event. After that the snapshot is looked up by transaction id, not by
 * event id. The exported types are taken from the generated results, so a change to a selection
 * shows up where they are used.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ConsultationQueries.generated';
import { CONSULTATION_EVENT } from './consultationRecord';

/**
 * The operation is named just `Query`, which is why the generated types are called QueryQuery and
 * QueryQueryVariables. `conferenceData` is selected beside the fragment to add `chatUrl`; GraphQL
 * merges selections of the same field, so this holds whether or not the fragment selects it too.
 */
export const GET_CONSULTATION_EVENT_BY_ID: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($eventId: String!) {
    getConsultationEventById(eventId: $eventId) {
      ...ConsultationEventFields
      conferenceData {
        chatUrl
      }
    }
  }
  ${CONSULTATION_EVENT}
`;

/** The backend's record of a consultation, from its reservation on. */
export type ConsultationEvent = NonNullable<Types.QueryQuery['getConsultationEventById']>;

/** What was paid, and for what. */
export const GET_TRANSACTION_SNAPSHOT: TypedDocumentNode<Types.TransactionSnapshotQuery, Types.TransactionSnapshotQueryVariables> = gql`
  query TransactionSnapshot($transactionId: String!) {
    transactionSnapshot(transactionId: $transactionId) {
      ... on TransactionSnapshot {
        _id
        paymentDetails {
          amount {
            value
            currency
          }
          paymentReferenceId
          method
        }
        transactionDetails {
          transactionId
        }
        classification
        createdAt
        updatedAt
        breakdown
      }
      ... on MedicineDeliverySnapShot {
        _id
        paymentDetails {
          amount {
            value
            currency
          }
          paymentReferenceId
          method
        }
        transactionDetails {
          transactionId
        }
        classification
        createdAt
        updatedAt
        deliveryAddress {
          geolocation {
            longitude
            latitude
          }
        }
        breakdown
      }
      ... on OnDemandConsultationSnapShot {
        _id
        paymentDetails {
          amount {
            value
            currency
          }
          paymentReferenceId
          method
        }
        transactionDetails {
          transactionId
        }
        classification
        createdAt
        updatedAt
        doctor {
          id
          firstname
          lastname
          middlename
          degree
        }
        breakdown
      }
      ... on ScheduledConsultationSnapShot {
        _id
        paymentDetails {
          amount {
            value
            currency
          }
          paymentReferenceId
          method
        }
        transactionDetails {
          transactionId
        }
        classification
        createdAt
        updatedAt
        doctor {
          id
          firstname
          lastname
          middlename
          degree
        }
        scheduleDate
        breakdown
      }
    }
  }
`;

/**
 * A union of four shapes, so a field that is not common to them needs narrowing first.
 * `breakdown`, `classification` and the payment details are in each, `doctor` is in the two
 * consultation shapes, `deliveryAddress` only in the medicine delivery, and `scheduleDate` only in
 * the scheduled consultation. For a scheduled consultation, for example, both `doctor` and
 * `scheduleDate` can be read, for an on-demand one only `doctor`. A new kind of snapshot needs its
 * own inline fragment above, or it arrives without these fields.
 */
export type TransactionSnapshot = NonNullable<Types.TransactionSnapshotQuery['transactionSnapshot']>;

/**
 * Asks for one service at a time. The generator turns the `GP` of the operation name into `Gp`, so
 * the type names differ from the document in case. The `usageId` of a price has its counterpart in
 * the `$usageId` of the order summary below.
 */
export const GET_ON_DEMAND_CONSULTATION_GP_PRICES: TypedDocumentNode<
  Types.OnDemandConsultationGpPricesV2Query,
  Types.OnDemandConsultationGpPricesV2QueryVariables
> = gql`
  query OnDemandConsultationGPPricesV2($service: OnDemandConsultationService!) {
    onDemandConsultationGPPricesV2(service: $service) {
      _id
      type
      alias
      description
      amount
      unit
      credit
      roomType
      usageId
    }
  }
`;

/** What can be had from whoever is on duty. */
export type OnDemandGPPrice = NonNullable<Types.OnDemandConsultationGpPricesV2Query['onDemandConsultationGPPricesV2']>[number];

/**
 * Takes no variables and selects no `_id`, so Apollo's default cache keeps the answer under the
 * query's root field and not as an object of its own.
 */
export const GET_CONSULTATION_PRO_TIPS: TypedDocumentNode<Types.GetConsultationProTipsQuery, Types.GetConsultationProTipsQueryVariables> = gql`
  query getConsultationProTips {
    getConsultationProTip {
      day
      dayTip
      pictureUrl
      timeTip
      bestTimeTips
    }
  }
`;

/** What a reserved event costs with these discounts. Always ask the network. */
export const CONSULTATION_ORDER_SUMMARY: TypedDocumentNode<Types.ConsultationOrderSummaryQuery, Types.ConsultationOrderSummaryQueryVariables> = gql`
  query ConsultationOrderSummary(
    $eventId: String!
    $medicalCertificate: Boolean!
    $voucherCode: String
    $specialization: String
    $seniorCitizenId: String
    $pwdId: String
    $usageId: Int
    $bin: String
  ) {
    consultationOrderSummary(
      eventId: $eventId
      medicalCertificate: $medicalCertificate
      voucherCode: $voucherCode
      specialization: $specialization
      seniorCitizenId: $seniorCitizenId
      pwdId: $pwdId
      usageId: $usageId
      bin: $bin
    ) {
      breakdown {
        alias
        code
        discount
        type
        unit
        value
      }
      totalPayment
    }
  }
`;
