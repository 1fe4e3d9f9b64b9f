/*
 * Defines the fields that begun payments have in common, with their basket items. BEGUN_PAYMENT
 * already brings BASKET_ITEM along, so a document that interpolates the former needn't add the
 * latter.
 */
import { gql } from '@apollo/client';

/**
 * Exported on its own for documents that list items without a payment.
 */
export const BASKET_ITEM = gql`
  fragment BasketItemFields on BasketItem {
    id
    itemId
    referenceId
    name
    category
    currency
    price
    quantity
    type
    url
    description
    sub_category
    createdAt
    updatedAt
  }
`;

/** A payment that begins, whatever it is for. */
export const BEGUN_PAYMENT = gql`
  fragment BegunPaymentFields on PaymentInfo {
    id
    paymentId
    transactionId
    referenceId
    customerId
    clientId
    chargeId
    xenditPaymentMethodId
    amount
    currency
    method
    gateway
    platform
    serviceType
    status
    lastChargeStatus
    isExpired
    link
    checkoutUrl
    successCallbackUrl
    failedCallbackUrl
    basketItems {
      ...BasketItemFields
    }
  }
  ${BASKET_ITEM}
`;
