import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './PlanCardMutation.generated';

/** Notes by which card a plan's bills are paid. */
export const SavingCardGql: TypedDocumentNode<Types.SubscriptionPaymentCardToSaveMutation, Types.SubscriptionPaymentCardToSaveMutationVariables> = gql`
  mutation SubscriptionPaymentCardToSave($tokenId: String!, $paymentProcessor: String!, $maskedCardNumber: String!) {
    subscriptionPaymentCardToSave(tokenId: $tokenId, paymentProcessor: $paymentProcessor, maskedCardNumber: $maskedCardNumber) {
      _id
    }
  }
`;
