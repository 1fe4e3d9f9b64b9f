/*
 * Starts payments and keeps the user's saved cards: one is added, made the default or deleted. A
 * card is changed or deleted by its `id`, which is a field apart from `tokenId`.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { BEGUN_PAYMENT } from './paymentRecord';
import type * as Types from './PaymentMutations.generated';

/**
 * Errors can come inside the data, so a mutation that resolves has not necessarily begun a
 * payment. Look at `errors` before using `paymentInfo`.
 */
export const INITIALIZE_PAYMENT_V2: TypedDocumentNode<Types.InitializePaymentV2Mutation, Types.InitializePaymentV2MutationVariables> = gql`
  mutation initializePaymentV2($input: PaymentInitializeInputV2!) {
    initializePaymentV2(input: $input) {
      paymentInfo {
        ...BegunPaymentFields
      }
      errors {
        message
      }
    }
  }
  ${BEGUN_PAYMENT}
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

/**
 * The operation is named just `Mutation`, hence MutationMutation. Of the card itself only
 * `isDefault` can be changed here.
 */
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

/**
 * Returns the deleted card; its `id` tells which entry to take out of a cached list, as Apollo
 * does not do that by itself.
 */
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
