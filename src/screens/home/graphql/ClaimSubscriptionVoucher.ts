/*
 * Defines the mutation that claims a plan for a voucher code, along with the type of its answer.
 * useClaim sends it and judges the answer by success and message.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ClaimSubscriptionVoucher.generated';

/**
 * The types come from the generated file and not from this text, so a change of the fields has to
 * be matched there.
 */
export const CLAIM_SUBSCRIPTION_VOUCHER: TypedDocumentNode<Types.ClaimSubscriptionVoucherMutation, Types.ClaimSubscriptionVoucherMutationVariables> = gql`
  mutation ClaimSubscriptionVoucher($voucherCode: String!) {
    claimSubscriptionVoucher(voucherCode: $voucherCode) {
      success
      message
      subscriptionDetails {
        subscription {
          id
          name
          description
          remarks
          amount
          duration
          status {
            code
            description
            message
          }
          icon
          duration_unit
          dependents
          type
          payment_methods
          benefits
          room_code
        }
        request {
          reference_number
          amount
          payment_method {
            code
            description
            sub_payment_methods
          }
          sub_payment_method
          value
          type
          request_id
          id
          voucher_code
        }
        start_date
        end_date
      }
    }
  }
`;

/**
 * The answer without its null: useClaim throws Unanswered for a missing one before it passes
 * anything on.
 */
export type ClaimedVoucher = NonNullable<Types.ClaimSubscriptionVoucherMutation['claimSubscriptionVoucher']>;
