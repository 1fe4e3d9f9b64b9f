/*
 * Holds the two paged queries behind the transaction history, typed by their generated
 * counterparts. Consultations reuse the shared activity fragment, so a past event has the same
 * fields as one on the activities list and fits the same hooks.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { ACTIVITY_EVENT } from '../../../graphql/ActivityQueries';
import type * as Types from './HistoryQueries.generated';

/** Every consultation of the person, whatever became of it. */
export const GET_USER_CONSULTS_EVENTS: TypedDocumentNode<Types.GetUserConsultsEventsQuery, Types.GetUserConsultsEventsQueryVariables> = gql`
  query getUserConsultsEvents($page: Int, $limit: Int, $dateSort: dateSort) {
    getUserConsultsEvents(page: $page, limit: $limit, dateSort: $dateSort) {
      docs {
        ...ActivityEventFields
      }
      hasNextPage
      hasPrevPage
      limit
      pagingCounter
      totalPages
      totalDocs
    }
  }
  ${ACTIVITY_EVENT}
`;

/**
 * One entry of the list, with the nulls around the answer and its docs taken off.
 */
export type PastOrder = NonNullable<NonNullable<Types.PharmaOrderListQuery['pharmaOrderList']>['docs']>[number];

/**
 * The status is left to the caller. No totals or next-page flag are asked for, so the answer does
 * not tell whether more orders follow.
 */
export const PastOrderList: TypedDocumentNode<Types.PharmaOrderListQuery, Types.PharmaOrderListQueryVariables> = gql`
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
        transactionDetails {
          paymentReferenceId
          isOrdered
        }
      }
    }
  }
`;
