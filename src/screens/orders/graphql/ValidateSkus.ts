/*
 * Defines the query that checks a list of SKUs against a location and returns, for each result, an
 * error message field beside the product, its price, the partner and the stores that have it.
 * TypedDocumentNode ties the generated types to the text, so a changed field needs those types to
 * change too.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ValidateSkus.generated';

/** How the offers of an old order stand now: each may cost something else, or be gone. */
export const PharmacyValidateSKUs: TypedDocumentNode<Types.PharmacyValidateSkUsQuery, Types.PharmacyValidateSkUsQueryVariables> = gql`
  query PharmacyValidateSKUs($skus: [SKUsForValidation]!, $longitude: Float!, $latitude: Float!) {
    pharmacyValidateSKUs(skus: $skus, longitude: $longitude, latitude: $latitude) {
      skuId
      errorMessage
      sku {
        _id
        skuCode
        skuPrice
        product {
          _id
          productName
          productCode
          packStrength
          medicineType
          isInCart
          images {
            key
            signedUrl
          }
        }
        partner {
          _id
          alias
          name
          logo {
            key
            logoSignedUrl
          }
        }
        storesWhereAvailable {
          _id
          name
          alias
        }
      }
    }
  }
`;

/**
 * One entry of the answer. NonNullable strips null from the list alone.
 */
export type ValidatedOffer = NonNullable<Types.PharmacyValidateSkUsQuery['pharmacyValidateSKUs']>[number];
