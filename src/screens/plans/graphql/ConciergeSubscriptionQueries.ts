/*
 * Defines the GraphQL operations around paying for a plan: a query for the price with discounts, a
 * mutation that begins the payment, and a query that reads a transaction back by its id. Each is
 * typed with its generated result and variables, which have to change along with the selected
 * fields.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { VOUCHER } from '../../../graphql/VoucherQueries';
import { BEGUN_PAYMENT } from '../../../graphql/paymentRecord';
import type * as Types from './ConciergeSubscriptionQueries.generated';

/** What a plan that is bought once costs with these discounts. */
export const CONCIERGE_ORDER_SUMMARY: TypedDocumentNode<Types.SubscriptionOrderSummaryQuery, Types.SubscriptionOrderSummaryQueryVariables> = gql`
  query SubscriptionOrderSummary($input: SubscriptionOrderSummaryInput!) {
    subscriptionOrderSummary(input: $input) {
      breakdown {
        unit
        alias
        code
        discount
        type
        value
      }
      totalPayment
    }
  }
`;

/**
 * Failures can arrive in `errors` beside `paymentInfo`, so a request that went through may still
 * carry one. The fragments spread in the selection must be interpolated at the end, or the
 * document would name fragments it doesn't define.
 */
export const Initialized_Payment_Subscription: TypedDocumentNode<
  Types.InitializeSubscriptionPaymentMutation,
  Types.InitializeSubscriptionPaymentMutationVariables
> = gql`
  mutation InitializeSubscriptionPayment($input: PaymentSubscriptionInput!) {
    initializeSubscriptionPayment(input: $input) {
      errors {
        message
      }
      paymentInfo {
        ...BegunPaymentFields
        voucherDetails {
          claim_id
          ...VoucherFields
        }
      }
    }
  }
  ${VOUCHER}
  ${BEGUN_PAYMENT}
`;

/**
 * The breakdown selects the same six fields as the order summary.
 */
export const SUBSCRIPTION_SNAPSHOTS: TypedDocumentNode<Types.SubscriptionSnapshotQuery, Types.SubscriptionSnapshotQueryVariables> = gql`
  query SubscriptionSnapshot($transactionId: String!) {
    subscriptionSnapshot(transactionId: $transactionId) {
      _id
      breakdown {
        type
        alias
        value
        unit
        discount
        code
      }
      paymentId
      paymentReferenceId
      paymentMethod
      planId
      totalPayment
      transactionDate
      transactionId
      userId
    }
  }
`;
