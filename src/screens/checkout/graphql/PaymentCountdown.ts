import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './PaymentCountdown.generated';

/** `{ timer }`: the time left to pay for a consultation on demand, as "mm:ss". */
export const SUBSCRIBE_ONDEMAND_PAYMENT_COUNTDOWN: TypedDocumentNode<Types.SubscriptionSubscription, Types.SubscriptionSubscriptionVariables> = gql`
  subscription Subscription($eventId: String!) {
    onDemandPaymentTimer(eventId: $eventId)
  }
`;
