/*
 * Reads, saves, changes and deletes delivery addresses, and asks whether a place can be served.
 * The two queries for addresses share one fragment, so an address has the same fields from either.
 * The mutations answer with little more than ids, so what a screen shows afterwards has to come
 * from its own input or from a new read.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './AddressQueries.generated';

/**
 * The address itself, without the entry that wraps it in the list.
 */
export type DeliveryAddressEntry = Types.DeliveryAddressFieldsFragment;

const DELIVERY_ADDRESS = gql`
  fragment DeliveryAddressFields on DeliveryAddress {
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
`;

/**
 * There are two ids: the outer `_id` belongs to the entry, the inner one to its address. Keep them
 * apart when passing one on.
 */
export const GET_DELIVERY_ADDRESSES: TypedDocumentNode<Types.GetDeliveryAddressesQuery, Types.GetDeliveryAddressesQueryVariables> = gql`
  query GetDeliveryAddresses {
    getDeliveryAddresses {
      _id
      address {
        ...DeliveryAddressFields
      }
    }
  }
  ${DELIVERY_ADDRESS}
`;

/**
 * A new address doesn't join a list that is already cached; the list has to be read again or
 * updated by hand.
 */
export const SAVE_DELIVERY_ADDRESS: TypedDocumentNode<Types.SaveDeliveryAddressMutation, Types.SaveDeliveryAddressMutationVariables> = gql`
  mutation SaveDeliveryAddress($address: DeliveryAddressesAddressInput) {
    saveDeliveryAddress(address: $address) {
      _id
      address {
        defaultAddress
        _id
      }
    }
  }
`;

/**
 * Only an id comes back, so the cache doesn't learn the changed fields from this answer.
 */
export const EDIT_DELIVERY_ADDRESS: TypedDocumentNode<Types.EditDeliveryAddressMutation, Types.EditDeliveryAddressMutationVariables> = gql`
  mutation EditDeliveryAddress($addressId: String!, $address: DeliveryAddressesAddressInput) {
    editDeliveryAddress(addressId: $addressId, address: $address) {
      _id
    }
  }
`;

// The operation's name is what the backend knows it by.
export const DELETE_DELIVERY_ADDRESS: TypedDocumentNode<Types.ErroreliveryAddressMutation, Types.ErroreliveryAddressMutationVariables> = gql`
  mutation erroreliveryAddress($addressId: String!) {
    deleteDeliveryAddress(addressId: $addressId) {
      _id
    }
  }
`;

/**
 * Needs both coordinates and the address in words; none may be null. The answer is a bare value
 * without fields. The operation is called `Query`, hence the type names `QueryQuery` and
 * `QueryQueryVariables`.
 */
export const LOCATION_SERVICEABLE: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($latitude: Float!, $longitude: Float!, $address: String!) {
    pharmacyIsLocationServiceable(latitude: $latitude, longitude: $longitude, address: $address)
  }
`;

/**
 * Gives the address directly, where the list wraps each one in an entry with an `_id` of its own.
 */
export const GetDefaultDeliveryAddress: TypedDocumentNode<
  Types.GetDefaultDeliveryAddressQuery,
  Types.GetDefaultDeliveryAddressQueryVariables
> = gql`
  query GetDefaultDeliveryAddress {
    getDefaultDeliveryAddress {
      ...DeliveryAddressFields
    }
  }
  ${DELIVERY_ADDRESS}
`;
