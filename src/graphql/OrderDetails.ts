/*
 * Reads one pharmacy order with its payment, and cancels such an order. Fields like `items`,
 * `fulfillments` and `destinationInfo` have no selection of their own, so the schema does not
 * describe what is in them and the reader has to check their shape.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './OrderDetails.generated';

/** One pharmacy's part of an order. What the backend keeps whole, such as the lines, comes whole. */
export const GET_ORDER_DETAILS: TypedDocumentNode<Types.PharmaOrderDetailsQuery, Types.PharmaOrderDetailsQueryVariables> = gql`
  query PharmaOrderDetails($orderId: String!) {
    pharmaOrderDetails(orderId: $orderId) {
      pharmacyDetails {
        _id
        items
        destinationInfo
        destinationAddress
        orderStatusTimeline {
          status
          createdAt
        }
        fulfillments
        total
        arrival
      }
      transactionDetails {
        _id
        paymentReferenceId
        data
        createdAt
        voucher {
          data
        }
      }
      paymentDetails {
        id
        method
      }
    }
  }
`;

/**
 * Remarks are required. The answer has only the `_id`, so the new status has to come from another
 * read.
 */
export const PharmacyCancelOrder: TypedDocumentNode<Types.PharmacyCancelOrderMutation, Types.PharmacyCancelOrderMutationVariables> = gql`
  mutation PharmacyCancelOrder($orderId: String!, $remarks: String!) {
    pharmacyCancelOrder(orderId: $orderId, remarks: $remarks) {
      pharmacyDetails {
        _id
      }
    }
  }
`;
