/*
 * Reads the payment methods, the saved cards, and the state of payments and transactions. A
 * payment can be read once or followed by subscription, both by the same payment id, while a
 * transaction can be looked up by one of several ids.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { BASKET_ITEM } from './paymentRecord';
import type * as Types from './PaymentQueries.generated';

/**
 * Comes from the card query further down, so it has the expiry month and year, which the card
 * mutations do not return.
 */
export type SavedCard = NonNullable<Types.TokenizedPaymentCardsQuery['tokenizedPaymentCards']>[number];

/**
 * Methods are grouped by gateway: the outer `paymentMethods` lists gateways, the inner one the
 * methods of each.
 */
export const GET_PAYMENT_METHODS: TypedDocumentNode<Types.PaymentMethodsQuery, Types.PaymentMethodsQueryVariables> = gql`
  query paymentMethods {
    paymentMethods {
      gateway
      paymentMethods {
        isAvailable
        isDefault
        name
      }
    }
  }
`;

/**
 * Spells out the basket fields, while PAYMENT_STATUS spreads BasketItemFields. A field added to
 * that fragment has to be added here by hand.
 */
export const PAYMENT_DETAILS: TypedDocumentNode<Types.PaymentDetailsQuery, Types.PaymentDetailsQueryVariables> = gql`
  query paymentDetails($paymentId: String!) {
    paymentDetails(paymentId: $paymentId) {
      id
      amount
      chargeId
      checkoutUrl
      currency
      customerId
      expireIn
      isExpired
      method
      platform
      referenceId
      serviceType
      status
      gateway
      basketItems {
        name
        category
        currency
        price
        quantity
        referenceId
        type
      }
    }
  }
`;

/**
 * Has no variables, so the operation itself does not name the user whose cards it lists.
 */
export const GET_TOKENIZED_PAYMENT_CARDS: TypedDocumentNode<Types.TokenizedPaymentCardsQuery, Types.TokenizedPaymentCardsQueryVariables> = gql`
  query TokenizedPaymentCards {
    tokenizedPaymentCards {
      clientId
      createdAt
      customerId
      id
      maskedCardNumber
      paymentProcessor
      tokenId
      updatedAt
      isDefault
      expiryMonth
      expiryYear
    }
  }
`;

/**
 * The three ids are all optional, so the compiler accepts a call with none of them; the caller has
 * to see to it that one is given.
 */
export const GET_TRANSACTION: TypedDocumentNode<Types.GetTransactionQuery, Types.GetTransactionQueryVariables> = gql`
  query GetTransaction($transactionId: String, $paymentId: String, $externalTransaction: String) {
    transaction(transactionId: $transactionId, paymentId: $paymentId, externalTransaction: $externalTransaction) {
      _id
      paymentId
      externalTransaction
      service
      status
      transactionId
      userId
    }
  }
`;

/**
 * A subscription, though it stands among queries, so it has to go over a link that supports them.
 * Besides `id` it selects `paymentId`, which PAYMENT_DETAILS does not.
 */
export const PAYMENT_STATUS: TypedDocumentNode<Types.PaymentStatusSubscription, Types.PaymentStatusSubscriptionVariables> = gql`
  subscription PaymentStatus($paymentId: String!) {
    paymentStatus(paymentId: $paymentId) {
      isExpired
      id
      paymentId
      customerId
      referenceId
      amount
      currency
      method
      serviceType
      platform
      chargeId
      status
      gateway
      checkoutUrl
      expireIn
      basketItems {
        ...BasketItemFields
      }
    }
  }
  ${BASKET_ITEM}
`;
