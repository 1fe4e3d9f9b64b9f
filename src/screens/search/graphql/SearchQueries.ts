import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './SearchQueries.generated';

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
      totalDocs
      offset
      limit
      totalPages
      page
      pagingCounter
      hasPrevPage
      hasNextPage
      prevPage
      nextPage
    }
  }
`;

export type GlobalSearchParams = Types.GetGlobalSearchHistoryQueryVariables['params'];
type Found = NonNullable<NonNullable<Types.GetGlobalSearchHistoryQuery['getGlobalSearchHistory']>['emr']>;
type Doc<Kind extends keyof Found> = NonNullable<NonNullable<Found[Kind]>['docs']>[number];

export type FoundDoctor = Doc<'users'>;
export type FoundInstitution = Doc<'institutions'>;
export type FoundSpecialization = Doc<'specializations'>;
export type FoundProduct = Doc<'products'>;

export const GET_GLOBAL_SEARCH: TypedDocumentNode<Types.GetGlobalSearchHistoryQuery, Types.GetGlobalSearchHistoryQueryVariables> = gql`
  query GetGlobalSearchHistory($params: GlobalSearchParams!) {
    getGlobalSearchHistory(params: $params) {
      emr {
        users {
          docs {
            _id
            externalClientName
            externalClientId
            recordNanoId
            firstName
            middleName
            lastName
            prefix
            suffix
            username
            emailAddress
            mobileNumber {
              countryCode
              number
            }
            birthdate
            sex
            userType
            nationality
            preferredLanguage
            registrationDate
            fullAddress
            geolocation {
              longitude
              latitude
            }
            addressBreakdown {
              type
              value
            }
            documents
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
          totalDocs
          limit
          page
          totalPages
          pagingCounter
          hasPrevPage
          hasNextPage
          prevPage
          nextPage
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
          totalDocs
          limit
          page
          totalPages
          pagingCounter
          hasPrevPage
          hasNextPage
          prevPage
          nextPage
        }
        specializations {
          docs {
            _id
            name
            alias
            descriptions
            isArchived
          }
          totalDocs
          limit
          page
          totalPages
          pagingCounter
          hasPrevPage
          hasNextPage
          prevPage
          nextPage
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
          hasNextPage
          hasPrevPage
          limit
          nextPage
          page
          pagingCounter
          totalDocs
          prevPage
          totalPages
        }
      }
    }
  }
`;
