/*
 * Reads the pharmacy cart and changes its lines. The read comes back as a page of groups, each a
 * store with the lines to be had from it, and the types of a group and a line are cut out of the
 * query's generated result, so they follow its selection. The three mutations answer with far less
 * than the read selects, so new totals have to come from another read.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PAGE } from './page';
import type * as Types from './CartQueries.generated';

/**
 * Strips the null from the query's root so that the types below can index into it. NonNullable
 * there works on the list and not on its entries, so an entry that the schema lets be null stays
 * nullable.
 */
type CartPage = NonNullable<Types.GetCartV2Query['getCartV2']>;
/** A pharmacy of the cart with its lines. */
export type StoreGroup = NonNullable<CartPage['docs']>[number];
export type CartLine = NonNullable<StoreGroup['items']>[number];

/**
 * Answers with the line's `_id` and quantity, but with no price or store group.
 */
export const ADD_TO_CART: TypedDocumentNode<Types.AddToCartMutation, Types.AddToCartMutationVariables> = gql`
  mutation AddToCart($item: PharmacyCartItemInput!) {
    addToCart(item: $item) {
      _id
      quantity
    }
  }
`;

/**
 * Takes the same input type as adding does, with the line's `_id` beside it. The answer holds no
 * quantity or total, so it cannot bring a cached line up to date.
 */
export const UPDATE_CART_ITEM: TypedDocumentNode<Types.UpdateItemMutation, Types.UpdateItemMutationVariables> = gql`
  mutation UpdateItem($itemId: String!, $item: PharmacyCartItemInput!) {
    updateItem(itemId: $itemId, item: $item) {
      _id
    }
  }
`;

/**
 * A single line goes as a list of one. The answer is a bare value without `_id`s, so Apollo's
 * cache does not learn from it which lines are gone.
 */
export const REMOVE_TO_CART: TypedDocumentNode<Types.RemoveItemsFromCartMutation, Types.RemoveItemsFromCartMutationVariables> = gql`
  mutation RemoveItemsFromCart($itemIds: [String!]!) {
    removeItemsFromCart(itemIds: $itemIds)
  }
`;

/**
 * Coordinates are required, paging is not. PAGE has to be interpolated because the query spreads
 * PageFields, and a spread without its definition makes the document invalid.
 */
export const GET_CART_V2: TypedDocumentNode<Types.GetCartV2Query, Types.GetCartV2QueryVariables> = gql`
  query GetCartV2($limit: Int, $page: Int, $longitude: Float!, $latitude: Float!) {
    getCartV2(limit: $limit, page: $page, longitude: $longitude, latitude: $latitude) {
      docs {
        totalAmount
        store {
          _id
          name
          company {
            _id
            name
            logo {
              key
              signedUrl
            }
          }
        }
        items {
          _id
          prescriptionId
          userId
          product {
            _id
            name
            category
            productCode
            packStrength
            medicineType
            image {
              key
              signedUrl
            }
          }
          sku {
            _id
            skuCode
            skuPrice
            productId
            partnerId
            company {
              _id
              name
              logo {
                key
              }
            }
          }
          quantity
          remarks
          totalPrice
          consent
          replacementItem {
            product {
              _id
              name
              packStrength
              image {
                key
                signedUrl
              }
            }
            sku {
              _id
              skuCode
              skuPrice
              company {
                _id
                name
              }
            }
          }
          storesWhereAvailable {
            _id
            name
            company {
              _id
              name
            }
          }
          updatedAt
          createdAt
        }
      }
      offset
      ...PageFields
    }
  }
  ${PAGE}
`;
