import type { CreatedOrders, PricedGroup, PricedLine, PricedOrder, UploadedDocument } from '../graphql/pharmacyCheckoutQueries';
import { IdCardStore } from './IdCardStore';
import { userStore } from './userStore';

/** A line of the order as the cart handed it over. */
export type OrderSummarySku = {
  id: string;
  quantity: number;
  productCode: string | null;
  productId: string;
  categoryId: string | null;
  brandName: string | null;
  packStrength: string | null;
  medicineType: string | null;
  imgUrl: { uri: string | null };
  price: number;
  instructions: { replaceItem: string; removeItem: boolean; cancelOrder: boolean; replaceItemRecommended: boolean };
};

/** The chosen lines of one pharmacy. `quantity` counts lines, not pieces. */
export type StoreOrderSummary = {
  id: string;
  pharmacy: string | null;
  total: number;
  quantity: number;
  logo: { uri: string | null };
  sku: OrderSummarySku[];
};

/** A prescription that goes with the order. Its `id` is that of its uploaded document. */
export type CheckoutPrescription = {
  id: string;
  title: string;
  subTitle?: string;
  firstName?: string;
  type?: string;
  isPrescription?: boolean;
  /** A picture of the app. */
  imageUrl?: number;
  pictureUrl?: string | null;
  localImage?: string | null;
  prescriptionId?: string;
  userId?: string;
};

/** `id` ties a file to its prescription; the order is sent without it. */
export type OrderDocument = Omit<UploadedDocument, 'signedUrl'> & { id?: string };

type PharmacyOrderPayload = {
  destinationInfo: { smsEnabled: boolean; firstName: string; lastName: string; email: string; phone: string; instruction?: string };
  destinationAddress: {
    geolocation: { coordinates: number[]; type: string };
    fullAddress: string;
    breakdown: { key: string | null; value: string | null }[];
  };
  documents: OrderDocument[];
  /** Records of the e-prescriptions that lines were bought from. */
  prescriptionId: string[];
  externalIds?: { id: string; name: string }[];
};

type Checkout = {
  payload: PharmacyOrderPayload;
  /** The cart lines that are ordered. */
  itemIds: string[];
  addressId: string | null;
  orderSummary: StoreOrderSummary[];
  voucherCode: string | null;
  isValidVoucher: boolean;
  /** What the voucher takes off, as its pill reads. */
  especialCaseText: string;
  /** A voucher and a discount ID exclude each other. */
  prohibitAttachId: boolean;
  prohibitVoucher: boolean;
  /** A medicine needs a prescription, and none is attached. */
  isPrescriptionRequired: boolean;
  prescriptions: CheckoutPrescription[];
  /** What is on its way to the pharmacy: the order waits for it. */
  prescriptionsLoading: boolean;
  discountIdLoading: boolean;
  /** The last price that was asked for. */
  checkoutData?: PricedOrder;
  /** The pharmacy, and its line, that the sheets are about. */
  orderData?: PricedGroup;
  orderItem?: PricedLine;
  showOrderSummaryModal: boolean;
  showDeliveryOptionModal: boolean;
  showUploadPrescriptionModal: boolean;
  deliveryOption: string;
  payAndConfirmLoading: boolean;
  /** What became of the last order. */
  failedOrdersData: NonNullable<CreatedOrders['failedOrdersData']>;
  successfulOrdersData: NonNullable<CreatedOrders['successfulOrdersData']>;
  /** The address screens lead back to the checkout. */
  isAddressCheckout: boolean;
};

export const initialStore = (): Checkout => ({
  payload: {
    destinationInfo: { smsEnabled: false, firstName: '', lastName: '', email: '', phone: '' },
    destinationAddress: { geolocation: { coordinates: [], type: '' }, fullAddress: '', breakdown: [] },
    documents: [],
    prescriptionId: [],
  },
  itemIds: [],
  addressId: null,
  orderSummary: [],
  voucherCode: null,
  isValidVoucher: false,
  especialCaseText: '',
  prohibitAttachId: false,
  prohibitVoucher: false,
  isPrescriptionRequired: false,
  prescriptions: [],
  prescriptionsLoading: false,
  discountIdLoading: false,
  checkoutData: undefined,
  orderData: undefined,
  orderItem: undefined,
  showOrderSummaryModal: false,
  showDeliveryOptionModal: false,
  showUploadPrescriptionModal: false,
  deliveryOption: 'Express Delivery',
  payAndConfirmLoading: false,
  failedOrdersData: [],
  successfulOrdersData: [],
  isAddressCheckout: false,
});

const store = userStore(initialStore);

const set =
  <Field extends keyof Checkout>(field: Field) =>
  (value: Checkout[Field]) =>
    void (store[field] = value);

const setInPayload =
  <Field extends keyof PharmacyOrderPayload>(field: Field) =>
  (value: PharmacyOrderPayload[Field]) =>
    void (store.payload[field] = value);

/** An order of medicines on its way from the cart to the payment. */
export const CheckoutStore = {
  store,
  setItemIds: set('itemIds'),
  setAddressId: set('addressId'),
  setOrderSummary: set('orderSummary'),
  setVoucherCode: set('voucherCode'),
  setIsValidVoucher: set('isValidVoucher'),
  setEspecialCaseText: set('especialCaseText'),
  setProhibitAttachId: set('prohibitAttachId'),
  setProhibitVoucher: set('prohibitVoucher'),
  setIsPrescriptionRequired: set('isPrescriptionRequired'),
  setPrescriptions: set('prescriptions'),
  setPrescriptionsLoading: set('prescriptionsLoading'),
  setDiscountIdLoading: set('discountIdLoading'),
  setCheckoutData: set('checkoutData'),
  setOrderData: set('orderData'),
  setOrderItem: set('orderItem'),
  setShowOrderSummaryModal: set('showOrderSummaryModal'),
  setShowDeliveryOptionModal: set('showDeliveryOptionModal'),
  setShowUploadPrescriptionModal: set('showUploadPrescriptionModal'),
  setDeliveryOption: set('deliveryOption'),
  setPayAndConfirmLoading: set('payAndConfirmLoading'),
  setFailedOrdersData: set('failedOrdersData'),
  setSuccessfulOrdersData: set('successfulOrdersData'),
  setIsAddressCheckout: set('isAddressCheckout'),
  setDestinationInfo: setInPayload('destinationInfo'),
  setDestinationAddress: setInPayload('destinationAddress'),
  setDocuments: setInPayload('documents'),
  setPrescriptionId: setInPayload('prescriptionId'),
  setExternalIds: setInPayload('externalIds'),
  /** Of the prescriptions and their files none is left in the order. */
  detachPrescriptions(): void {
    store.prescriptions = [];
    Object.assign(store.payload, { documents: [], prescriptionId: [], externalIds: [] });
  },
  clearVoucherData: () => void Object.assign(store, { prohibitAttachId: false, isValidVoucher: false, especialCaseText: '', voucherCode: null }),
  /** All but what became of the last order, which its page still shows. Nothing else may get into the next one. */
  resetStore(): void {
    IdCardStore.setSelectedIdCard(null);
    const { failedOrdersData, successfulOrdersData } = store;
    Object.assign(store, initialStore(), { failedOrdersData, successfulOrdersData });
  },
};
