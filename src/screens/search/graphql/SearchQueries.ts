/*
 * Holds the queries for past searches and for the search over doctors, institutions,
 * specializations and products, along with the types of their rows. The row types are derived from
 * the generated query types, so they carry just the fields selected here. A field taken out of a
 * query is gone from its row type once the types are generated again.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PAGE } from '../../../graphql/page';
import { PERSON } from '../../../graphql/personRecord';
import type * as Types from './SearchQueries.generated';

/**
 * One row of the history. Both the answer and its `docs` may be null, and each `NonNullable` takes
 * off one such layer before `[number]` picks the element.
 */
export type HistoryEntry = NonNullable<NonNullable<Types.GetSearchHistoryQuery['getSearchHistory']>['docs']>[number];

export const GET_SEARCH_HISTORY: TypedDocumentNode<Types.GetSearchHistoryQuery, Types.GetSearchHistoryQueryVariables> = gql`
  query GetSearchHistory($intent: EnumSearchHistoryIntent, $searchString: String, $pagination: Options, $sort: dateSort) {
    getSearchHistory(intent: $intent, searchString: $searchString, pagination: $pagination, sort: $sort) {
      docs {
        _id
        intent
        userId
        searchQuery
        searchCategory
        updatedAt
        createdAt
      }
      offset
      ...PageFields
    }
  }
  ${PAGE}
`;

/**
 * Taken from the query's variables, so callers build exactly what `$params` accepts.
 */
export type GlobalSearchParams = Types.GetGlobalSearchHistoryQueryVariables['params'];
type Found = NonNullable<NonNullable<Types.GetGlobalSearchHistoryQuery['getGlobalSearchHistory']>['emr']>;
/**
 * The row type of one kind. For 'users' it takes null off the section, then off its `docs`, and
 * then picks the element. `Kind` is limited to the keys of `Found`, so a misspelled section fails
 * to compile.
 */
type Doc<Kind extends keyof Found> = NonNullable<NonNullable<Found[Kind]>['docs']>[number];

export type FoundDoctor = Doc<'users'>;
export type FoundInstitution = Doc<'institutions'>;
export type FoundSpecialization = Doc<'specializations'>;
export type FoundProduct = Doc<'products'>;

/**
 * One request brings a page of each of the four kinds, and every section has its own `PageFields`,
 * so their counts are separate. Both fragments at the end are needed: `PAGE` for the paging fields
 * and `PERSON` for the `PersonFields` of a doctor.
 */
export const GET_GLOBAL_SEARCH: TypedDocumentNode<Types.GetGlobalSearchHistoryQuery, Types.GetGlobalSearchHistoryQueryVariables> = gql`
  query GetGlobalSearchHistory($params: GlobalSearchParams!) {
    getGlobalSearchHistory(params: $params) {
      emr {
        users {
          docs {
            _id
            ...PersonFields
            pricing {
              isArchived
              user
              enabled
              prices {
                type
                unit
                amount
                enabled
              }
              specialization
            }
            signedUrl
            specializations {
              _id
              name
              assets
              alias
              descriptions
              isArchived
              pictureUrl
              users
            }
          }
          ...PageFields
        }
        institutions {
          docs {
            _id
            name
            alias
            descriptions
            isArchived
            assignedDoctorsCount
          }
          ...PageFields
        }
        specializations {
          docs {
            _id
            name
            alias
            descriptions
            isArchived
          }
          ...PageFields
        }
        products {
          docs {
            atc1
            _id
            brandName
            categories {
              _id
              category
              icon
            }
            cc1
            context {
              howToUse
              description
              ingredients
              warning
            }
            images {
              mimeType
              key
              signedUrl
            }
            isActivated
            medicineType
            mimsClassification
            pack
            packForm
            packMoleculeString
            packStrength
            productCode
            productName
            type
          }
          ...PageFields
        }
      }
    }
  }
  ${PAGE}
  ${PERSON}
`;
