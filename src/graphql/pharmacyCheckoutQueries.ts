/*
 * Carries a pharmacy order from price to result. PHARMACY_CHECKOUT prices the chosen cart lines,
 * PHARMA_UPLOAD stores the papers that go with them, and FETCH_USER_V2 supplies the recipient.
 * INITIALIZE_PAYMENT_MEDECINE_DELIVERY then starts the payment, whose `transactionId` is what
 * CREATE_ORDER_DETAILS needs to report the orders. The fragments for vouchers and payments come
 * from other modules, while those for stores, order lines, documents and steps stay private to
 * this one.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { BEGUN_PAYMENT } from './paymentRecord';
import type * as Types from './pharmacyCheckoutQueries.generated';
import { VOUCHER } from './VoucherQueries';

/** What chosen cart lines cost, pharmacy by pharmacy. */
export type PricedOrder = NonNullable<Types.PharmacyCheckoutQuery['pharmacyCheckout']>;
/**
 * One pharmacy's share of the order: its store, its lines and its own totals.
 */
export type PricedGroup = NonNullable<PricedOrder['items']>[number];
/**
 * One cart line within a group. `items` is nested, so the lines are at `items[].items[]` of a
 * PricedOrder.
 */
export type PricedLine = NonNullable<PricedGroup['items']>[number];

/** What has become of a paid order. */
export type CreatedOrders = NonNullable<Types.PharmaCreateOrderDetailsQuery['pharmaCreateOrderDetails']>;

/** An uploaded file as the backend describes it. */
export type UploadedDocument = NonNullable<Types.PharmaUploadMutation['pharmaUpload']>[number];

/**
 * Spread in three places: the store of a priced group, the store of a line within it, and the
 * store of a failed order. A field added here therefore lengthens both the checkout query and the
 * order query.
 */
const STORE = gql`
  fragment OrderStoreFields on CartBranch {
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
`;

/**
 * Being a query, it creates no order and can be asked again whenever the address, lines, voucher
 * or card changes. `addressId` is optional, so lines can be priced before an address is chosen.
 * Money comes at two levels: `amountToPay` covers the whole order, while each group's `grandTotal`
 * covers one pharmacy. A voucher has its own `success` and `message` under `voucherDetails`, so an
 * answer without errors doesn't mean that the code was accepted. Of the two addresses, only
 * `selectedAddress` brings `geolocation` and `breakdown`.
 */
export const PHARMACY_CHECKOUT: TypedDocumentNode<Types.PharmacyCheckoutQuery, Types.PharmacyCheckoutQueryVariables> = gql`
  query PharmacyCheckout($addressId: String, $itemIds: [String!]!, $voucherCode: String, $bin: String) {
    pharmacyCheckout(addressId: $addressId, itemIds: $itemIds, voucherCode: $voucherCode, bin: $bin) {
      deliveryDiscount
      itemSubTotal
      shoppersFee
      totalDeliveryFee
      totalDeliveryDiscount
      isFreeDelivery
      amountToPay
      itemDiscount
      logistic {
        name
        data {
          totalDeliveryFee
          estimatedTimeOfDelivery
        }
      }
      voucherItems {
        sku
        price
        quantity
      }
      selectedAddress {
        _id
        type
        name
        driverNotes
        details
        geolocation {
          type
          coordinates
        }
        breakdown {
          key
          value
        }
        defaultAddress
        fullAddress
      }
      customerAddress {
        _id
        type
        name
        driverNotes
        details
        defaultAddress
        fullAddress
      }
      voucherDetails {
        success
        message
        data {
          ...VoucherFields
        }
      }
      items {
        store {
          ...OrderStoreFields
        }
        items {
          _id
          userId
          product {
            _id
            name
            packStrength
            productCode
            category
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
              logo {
                key
              }
            }
          }
          quantity
          totalPrice
          consent
          replacementItem {
            product {
              _id
              name
              packStrength
              image {
                key
                default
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
                logo {
                  default
                  key
                }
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
          store {
            ...OrderStoreFields
          }
        }
        totalAmount
        deliveryFee
        shoppersFee
        discount {
          item
          shipping
        }
        grandTotal
      }
    }
  }
  ${STORE}
  ${VOUCHER}
`;

/** Keeps files, records of prescriptions or a discount ID for an order. */
export const PHARMA_UPLOAD: TypedDocumentNode<Types.PharmaUploadMutation, Types.PharmaUploadMutationVariables> = gql`
  mutation PharmaUpload($type: String!, $ehrIds: [String], $documents: [Upload], $documentNames: [String], $userId: String) {
    pharmaUpload(type: $type, ehrIds: $ehrIds, documents: $documents, documentNames: $documentNames, userId: $userId) {
      key
      mimeType
      type
      fileName
      signedUrl
    }
  }
`;

/** Who receives the delivery. It has no id: ask without the cache, which would split the profile. */
export const FETCH_USER_V2: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      externalClientId
      firstName
      lastName
      emailAddress
      mobileNumber {
        countryCode
        number
      }
      fullAddress
      geolocation {
        longitude
        latitude
      }
      addressBreakdown {
        type
        value
      }
    }
  }
`;

/** Starts the payment together with the whole order: the backend creates the orders once it is paid. */
export const INITIALIZE_PAYMENT_MEDECINE_DELIVERY: TypedDocumentNode<
  Types.InitializePaymentMedicineDeliveryMutation,
  Types.InitializePaymentMedicineDeliveryMutationVariables
> = gql`
  mutation InitializePaymentMedicineDelivery(
    $input: PaymentMedicineDeliveryInput
    $destinationInfo: PharmaDestinationInfoRequestByInput!
    $destinationAddress: PharmaDestinationAddressRequestByInput!
    $documents: [PharmaDocumentInput]
    $voucherCode: String
    $prescriptionIds: [String]
    $externalIds: [PharmaExternalIds]
    $bin: String
  ) {
    initializePaymentMedicineDelivery(
      input: $input
      destinationInfo: $destinationInfo
      destinationAddress: $destinationAddress
      documents: $documents
      voucherCode: $voucherCode
      prescriptionIds: $prescriptionIds
      externalIds: $externalIds
      bin: $bin
    ) {
      errors {
        message
      }
      paymentInfo {
        ...BegunPaymentFields
        voucherDetails {
          claim_id
          ...VoucherFields
        }
      }
    }
  }
  ${VOUCHER}
  ${BEGUN_PAYMENT}
`;

/**
 * Here `store`, `sku` and `product` are plain values, not objects as in a PricedLine, so a screen
 * has to get names and pictures from elsewhere. Both the ordered and the fulfilled items use this
 * fragment; only the ordered ones add a `replacementItem`.
 */
const ORDER_LINE = gql`
  fragment OrderLineFields on OrderLine {
    store
    sku
    product
    quantity
    totalPrice
    consent
  }
`;

/**
 * Used for an order's papers and for its receipt. Unlike the answer to PHARMA_UPLOAD it has no
 * `signedUrl`, so it describes a file but gives no link to open it.
 */
const ORDER_DOCUMENT = gql`
  fragment OrderDocumentFields on OrderDocument {
    key
    fileName
    mimeType
    type
    isValid
  }
`;

/**
 * One stage of a store's work on an order: its value, the reason given and the time. Confirmation
 * and hand-off share it.
 */
const ORDER_STEP = gql`
  fragment OrderStepFields on OrderStep {
    value
    reason
    createdAt
  }
`;

/**
 * One payment can cover several pharmacies, and the answer sorts their orders into successful and
 * failed ones. A caller has to read both parts: an order may have gone through at one store while
 * another store's entry holds an `errorMessage`. `amountToRefund` stands beside the two parts, as
 * a figure for the whole payment and not for one failed order. Within a successful order, `items`
 * and `total` are what was ordered, and `fulfilledItems` and `fulfilledTotal` what was supplied,
 * so the pairs can differ. Failed lines have another shape, with `sku` as an object and the store
 * as `storeId`.
 */
export const CREATE_ORDER_DETAILS: TypedDocumentNode<Types.PharmaCreateOrderDetailsQuery, Types.PharmaCreateOrderDetailsQueryVariables> = gql`
  query PharmaCreateOrderDetails($transactionId: String!) {
    pharmaCreateOrderDetails(transactionId: $transactionId) {
      paymentDetails {
        itemSubTotal
        shoppersFee
        totalDeliveryFee
        amountPaid
      }
      amountToRefund
      successfulOrdersData {
        orderData {
          _id
          nanoId
          items {
            ...OrderLineFields
            replacementItem {
              product
              sku
            }
          }
          destinationInfo {
            firstName
            lastName
            email
            instruction
            phone
            smsEnabled
          }
          destinationAddress {
            fullAddress
            geolocation
            breakdown {
              key
              value
            }
          }
          orderStatusTimeline {
            status
            createdAt
          }
          deliveryStatusTimeline {
            status
            createdAt
          }
          delivery {
            trackingId
            trackingUrl
            status
            driver {
              name
              phone
              data
            }
            provider
            data
            type
          }
          total
          reasonForAction
          documents {
            ...OrderDocumentFields
          }
          receipt {
            ...OrderDocumentFields
          }
          fulfilledItems {
            ...OrderLineFields
          }
          fulfilledTotal
          stores {
            store
            status {
              confirmation {
                ...OrderStepFields
              }
              isHandedOff {
                ...OrderStepFields
              }
            }
          }
          clientId
          payload
          customerId
        }
        transaction {
          _id
          userId
          transactionId
          externalTransaction
          paymentId
          prescriptionIds
          service
          status
          paymentReferenceId
          data
          isViewed
          voucher {
            claimId
            code
            data
          }
          updatedAt
          createdAt
          isOrdered
          isDelivered
        }
      }
      failedOrdersData {
        totalAmount
        deliveryFee
        shoppersFee
        grandTotal
        storeId
        items {
          storeId
          storesWhereAvailable
          sku {
            _id
            skuCode
            skuPrice
            productId
            partnerId
          }
          quantity
          totalPrice
          consent
          replacementItem {
            sku
            product
          }
        }
        errorMessage
        store {
          ...OrderStoreFields
        }
        paymentReferenceId
      }
    }
  }
  ${STORE}
  ${ORDER_LINE}
  ${ORDER_DOCUMENT}
  ${ORDER_STEP}
`;
