/*
 * Subscribes to the backend's app status, so that changes to maintenance and open beta
 * registration arrive without polling.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type { AppStatusSubscription, AppStatusSubscriptionVariables } from './appStatus.generated';

export const APP_STATUS_SUBSCRIPTIONS: TypedDocumentNode<AppStatusSubscription, AppStatusSubscriptionVariables> = gql`
  subscription AppStatus {
    appStatus {
      appStatus
      maintenance
      openBetaRegistration
    }
  }
`;
