import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './PaymentMutations.generated';

export const INITIALIZE_PAYMENT_V2: TypedDocumentNode<Types.InitializePaymentV2Mutation, Types.InitializePaymentV2MutationVariables> = gql`
  mutation initializePaymentV2($input: PaymentInitializeInputV2!) {
    initializePaymentV2(input: $input) {
      paymentInfo {
        id
        link
        amount
        chargeId
        checkoutUrl
        clientId
        currency
        customerId
        failedCallbackUrl
        gateway
        isExpired
        lastChargeStatus
        method
        paymentId
        platform
        referenceId
        serviceType
        status
        successCallbackUrl
        xenditPaymentMethodId
        transactionId
        basketItems {
          id
          itemId
          category
          currency
          description
          name
          price
          quantity
          referenceId
          sub_category
          type
          url
          updatedAt
          createdAt
        }
      }
      errors {
        message
      }
    }
  }
`;

export const TOKENIZE_PAYMENT_CARD_TO_SAVE: TypedDocumentNode<
  Types.TokenizedPaymentCardToSaveMutation,
  Types.TokenizedPaymentCardToSaveMutationVariables
> = gql`
  mutation TokenizedPaymentCardToSave($input: TokenizedPaymentCardInput) {
    tokenizedPaymentCardToSave(input: $input) {
      tokenId
      maskedCardNumber
      paymentProcessor
      id
      isDefault
    }
  }
`;

export const TOKENIZED_PAYMENT_CARD_UPDATE: TypedDocumentNode<Types.MutationMutation, Types.MutationMutationVariables> = gql`
  mutation Mutation($cardId: String!, $isDefault: Boolean) {
    tokenizedPaymentCardUpdate(cardId: $cardId, isDefault: $isDefault) {
      id
      tokenId
      customerId
      maskedCardNumber
      clientId
      paymentProcessor
      isDefault
      updatedAt
      createdAt
    }
  }
`;

export const DELETE_PAYMENT_CARD: TypedDocumentNode<
  Types.TokenizedPaymentCardToDeleteMutation,
  Types.TokenizedPaymentCardToDeleteMutationVariables
> = gql`
  mutation TokenizedPaymentCardToDelete($cardId: String!) {
    tokenizedPaymentCardToDelete(cardId: $cardId) {
      id
      tokenId
      customerId
      maskedCardNumber
      clientId
      paymentProcessor
      updatedAt
      createdAt
    }
  }
`;
