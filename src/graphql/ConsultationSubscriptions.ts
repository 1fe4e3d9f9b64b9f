import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ConsultationSubscriptions.generated';
import { CONSULTATION_EVENT } from './consultationRecord';

/** The event, whenever it changes. */
export const ON_DEMAND_CONSULTATION_STATUS: TypedDocumentNode<Types.SubscriptionSubscription, Types.SubscriptionSubscriptionVariables> = gql`
  subscription Subscription($eventId: String!) {
    onDemandConsultationStatus(eventId: $eventId) {
      ...ConsultationEventFields
      sendbirdId
    }
  }
  ${CONSULTATION_EVENT}
`;
