import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './AddressQueries.generated';

export type DefaultAddress = NonNullable<Types.GetDefaultDeliveryAddressQuery['getDefaultDeliveryAddress']>;

export const GetDefaultDeliveryAddress: TypedDocumentNode<
  Types.GetDefaultDeliveryAddressQuery,
  Types.GetDefaultDeliveryAddressQueryVariables
> = gql`
  query GetDefaultDeliveryAddress {
    getDefaultDeliveryAddress {
      _id
      type
      name
      driverNotes
      details
      geolocation {
        coordinates
      }
      defaultAddress
      fullAddress
    }
  }
`;

export const LOCATION_SERVICEABLE: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($latitude: Float!, $longitude: Float!, $address: String!) {
    pharmacyIsLocationServiceable(latitude: $latitude, longitude: $longitude, address: $address)
  }
`;
