/*
 * Reads one product in full and the products related to it. Both queries build on the catalogue's
 * product fragment, so their results also fit code written for the lists.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { CATALOGUE_PRODUCT } from './CatalogueQueries';
import type * as Types from './ProductQueries.generated';

/**
 * A CatalogueProduct with classification, manufacturer and distributor added.
 */
export type Product = NonNullable<Types.PharmacyProductQuery['pharmacyProduct']>;

/**
 * Needs the coordinates besides the id, as the product comes with its offers and their
 * availability in the area.
 */
export const PHARMACY_PRODUCT: TypedDocumentNode<Types.PharmacyProductQuery, Types.PharmacyProductQueryVariables> = gql`
  query PharmacyProduct($productId: String!, $longitude: Float!, $latitude: Float!) {
    pharmacyProduct(productId: $productId, longitude: $longitude, latitude: $latitude) {
      ...CatalogueProductFields
      mimsClassification
      manufacturer
      distributor
    }
  }
  ${CATALOGUE_PRODUCT}
`;

/**
 * The category is required along with the product's id, so the product has to be known first.
 */
export const PHARMACY_RELATED_ITEMS: TypedDocumentNode<Types.PharmacyRelatedItemsQuery, Types.PharmacyRelatedItemsQueryVariables> = gql`
  query PharmacyRelatedItems($category: String!, $longitude: Float!, $latitude: Float!, $productId: String!, $limit: Int) {
    pharmacyRelatedItems(category: $category, longitude: $longitude, latitude: $latitude, productId: $productId, limit: $limit) {
      docs {
        ...CatalogueProductFields
      }
    }
  }
  ${CATALOGUE_PRODUCT}
`;
