/*
 * Lists the pharmacy's products near a place and defines the shared shape of a product. The shape
 * is built in layers: the offer fragment sits inside the product fragment, which sits inside the
 * list query. The exported types come from the fragments, not from the query, so code that handles
 * a product works with whichever query spread the same fragment.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PAGE } from './page';
import type * as Types from './CatalogueQueries.generated';

/** A product as the lists of the pharmacy have it. */
export type CatalogueProduct = Types.CatalogueProductFieldsFragment;
/** What one pharmacy asks for a product. */
export type Offer = Types.OfferFieldsFragment;

/**
 * Not exported, as it travels inside CATALOGUE_PRODUCT.
 */
const OFFER = gql`
  fragment OfferFields on Offer {
    _id
    skuCode
    skuPrice
    product
    isAvailableInYourArea
    isOutOfStock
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
      alias
      name
    }
    tags {
      _id
      alias
      name
    }
    context {
      discount
      previousPrice
    }
  }
`;

/**
 * Brings OFFER along, so a query that interpolates this must not fetch the offer fragment
 * separately. A field added here is asked for by the list, the single product and the related
 * items alike.
 */
export const CATALOGUE_PRODUCT = gql`
  fragment CatalogueProductFields on Product {
    _id
    productName
    productCode
    brandName
    pack
    packForm
    packMoleculeString
    packStrength
    categories {
      _id
      category
      icon
    }
    images {
      key
      mimeType
      signedUrl
    }
    isAvailable
    isOutOfStock
    skus {
      ...OfferFields
    }
    context {
      description
      ingredients
      howToUse
      warning
    }
    favorite
    isInCart
    medicineType
    lowestPrice
  }
  ${OFFER}
`;

/**
 * Only the coordinates are required; category, search text, sorting and paging may each be left
 * out.
 */
export const PHARMACY_PRODUCTS: TypedDocumentNode<Types.PharmacyProductsQuery, Types.PharmacyProductsQueryVariables> = gql`
  query PharmacyProducts(
    $longitude: Float!
    $latitude: Float!
    $category: String
    $searchString: String
    $limit: Int
    $page: Int
    $sortBy: ESortBy
    $sortOrder: ESortOrder
  ) {
    pharmacyProducts(
      longitude: $longitude
      latitude: $latitude
      category: $category
      searchString: $searchString
      limit: $limit
      page: $page
      sortBy: $sortBy
      sortOrder: $sortOrder
    ) {
      docs {
        ...CatalogueProductFields
      }
      ...PageFields
    }
  }
  ${CATALOGUE_PRODUCT}
  ${PAGE}
`;
