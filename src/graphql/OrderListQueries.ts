/*
 * Lists the customer's pharmacy orders by status and follows their changes. The list and the
 * subscription select the same fields, so a pushed order can be handled like a listed one. Both
 * list queries use the same backend field and differ only in how much they select.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './OrderListQueries.generated';

/**
 * The status comes as a timeline of entries with their times, not as one current value, so the
 * reader has to pick the entry it needs.
 */
export const PharmaOrderList: TypedDocumentNode<Types.PharmaOrderListQuery, Types.PharmaOrderListQueryVariables> = gql`
  query PharmaOrderList($limit: Int, $page: Int, $status: OrderStatusEnum) {
    pharmaOrderList(limit: $limit, page: $page, status: $status) {
      docs {
        pharmacyDetails {
          orderStatusTimeline {
            status
            createdAt
          }
          _id
          fulfillments
        }
      }
    }
  }
`;

/** Who only wants to know whether there is a new one needs no more. */
export const PharmaOrderIds: TypedDocumentNode<Types.PharmaOrderIdsQuery, Types.PharmaOrderIdsQueryVariables> = gql`
  query PharmaOrderIds($limit: Int, $page: Int, $status: OrderStatusEnum) {
    pharmaOrderList(limit: $limit, page: $page, status: $status) {
      docs {
        pharmacyDetails {
          _id
        }
      }
    }
  }
`;

/**
 * Wraps the order in `pharmacyDetails`, so its `_id` is one level down.
 */
export type ListedOrder = NonNullable<NonNullable<Types.PharmaOrderListQuery['pharmaOrderList']>['docs']>[number];

/** Every change of the customer's orders. */
export const PharmaOrderUpdates: TypedDocumentNode<Types.PharmaOrderUpdatesSubscription, Types.PharmaOrderUpdatesSubscriptionVariables> = gql`
  subscription PharmaOrderUpdates($customerId: String, $orderId: String) {
    pharmaOrderUpdates(customerId: $customerId, orderId: $orderId) {
      pharmacyDetails {
        fulfillments
        _id
        orderStatusTimeline {
          status
          createdAt
        }
      }
    }
  }
`;
