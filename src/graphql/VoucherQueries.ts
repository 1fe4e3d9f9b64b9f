/*
 * Checks a promo code against the items, service and card `bin` it is meant for. VoucherFields is
 * exported because the pharmacy checkout reads the same discount fields in its own documents.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './VoucherQueries.generated';

/** What a promo code takes off. */
export const VOUCHER = gql`
  fragment VoucherFields on Voucher {
    voucher_code
    can_claim
    handling
    user_message
    failure {
      filter
      message
    }
    discount_type
    discount_value
    discount_max
    discount_computed
    total_computed
    shipping_discount_type
    shipping_discount_value
    shipping_discount_max
    shipping_discount_computed
    total_shipping_computed
    child_voucher
    total_base_computed
  }
`;

/** Whether a promo code can be used, and what it takes off. */
export const VERIFY_VOUCHER: TypedDocumentNode<Types.VerifyVoucherQuery, Types.VerifyVoucherQueryVariables> = gql`
  query VerifyVoucher(
    $code: String!
    $serviceType: ServiceType!
    $items: [VoucherItemInput]!
    $bin: String
    $shippingFee: Float
    $service: OnDemandConsultationService
  ) {
    verifyVoucher(code: $code, serviceType: $serviceType, items: $items, bin: $bin, shippingFee: $shippingFee, service: $service) {
      success
      message
      data {
        ...VoucherFields
        total_discount_computed
      }
    }
  }
  ${VOUCHER}
`;

/**
 * The query doesn't return `bin`, so whoever builds this value must add the one it asked with.
 * That keeps the answer tied to the card it holds for.
 */
export type VerifiedVoucher = Types.VerifyVoucherQuery & { bin?: string };
/**
 * The variables of one check.
 */
export type VoucherQuestion = Types.VerifyVoucherQueryVariables;
