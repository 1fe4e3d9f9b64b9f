/*
 * Holds two GraphQL documents for push notifications: a query for the current user's `_id` and a
 * mutation that hands the backend an FCM token.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './PushTokenDocuments.generated';

export const FETCH_USER_ID: TypedDocumentNode<Types.FetchUserDataQuery, Types.FetchUserDataQueryVariables> = gql`
  query fetchUserData {
    fetchUserDataV2 {
      _id
    }
  }
`;

/**
 * The token is the only variable, and no user id goes along with it.
 */
export const SAVE_TOKEN: TypedDocumentNode<Types.SaveUserNotificationTokenMutation, Types.SaveUserNotificationTokenMutationVariables> = gql`
  mutation SaveUserNotificationToken($fcmToken: String!) {
    saveUserNotificationToken(fcmToken: $fcmToken)
  }
`;
