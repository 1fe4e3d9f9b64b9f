import { gql, type TypedDocumentNode } from '@apollo/client';

import { VOUCHER } from '../../../graphql/VoucherQueries';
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
        amount
        basketItems {
          currency
          category
          createdAt
          description
          itemId
          id
          name
          price
          quantity
          referenceId
          sub_category
          type
          updatedAt
          url
        }
        chargeId
        checkoutUrl
        clientId
        currency
        customerId
        failedCallbackUrl
        gateway
        id
        isExpired
        lastChargeStatus
        link
        method
        paymentId
        platform
        referenceId
        serviceType
        status
        successCallbackUrl
        voucherDetails {
          claim_id
          ...VoucherFields
        }
        transactionId
        xenditPaymentMethodId
      }
    }
  }
  ${VOUCHER}
`;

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
