import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './SpecialistTimer.generated';

/** `{ timer, event }`: the time left for a specialist to answer, as "mm:ss", and the consultation as it stands. */
export const SUBSCRIBE_CONSULATION_ONDEMAND_SPECIALIST_TIMER: TypedDocumentNode<Types.SubscriptionSubscription, Types.SubscriptionSubscriptionVariables> = gql`
  subscription Subscription($eventId: String!) {
    consultationOnDemandSpecialistTimer(eventId: $eventId)
  }
`;
