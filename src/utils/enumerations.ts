/** What a consultation service can be, in the backend's words. */
export const EventService = {
  ON_DEMAND_CHAT: 'on_demand_chat',
  ON_DEMAND_CHAT_SPECIALIST: 'on_demand_chat_specialist',
  ON_DEMAND_CHAT_GP: 'on_demand_chat_gp',
  ON_DEMAND_VIDEO_GP: 'on_demand_video_gp',
  ON_DEMAND_VIDEO_SPECIALIST: 'on_demand_video_specialist',
  SCHEDULED_VIDEO: 'scheduled_video',
  MED_CERT: 'med_cert',
  SCHEDULED_VIDEO_WEEKDAYS: 'scheduled_video_weekdays',
  SCHEDULED_VIDEO_WEEKENDS: 'scheduled_video_weekends',
  MEDICINE_DELIVERY: 'medicine_delivery',
  ON_DEMAND_VOICE_GP: 'on_demand_voice_gp',
  ON_DEMAND_VOICE: 'on_demand_voice',
} as const;

/** Where a consultation stands, in the backend's words. */
export const EventStatus = {
  RESERVED: 'reserved',
  PENDING: 'pending',
  STARTED: 'started',
  COMPLETED: 'completed',
  HMO_PENDING: 'hmo_pending',
  HMO_ACCEPTED: 'hmo_accepted',
  HMO_DECLINED: 'hmo_declined',
  DOCTOR_ACCEPTED: 'doctor_accepted',
  DOCTOR_DECLINED: 'doctor_declined',
  DOCTOR_RESCHEDULED: 'doctor_rescheduled',
  DOCTOR_ACCEPTED_ONDEMAND: 'doctor_accepted_ondemand',
  PATIENT_PAID_ONDEMAND: 'patient_paid_ondemand',
  DOCTOR_DECLINED_ONDEMAND: 'doctor_declined_ondemand',
  DOCTOR_CANCELLED: 'doctor_cancelled',
  PATIENT_ACCEPTED: 'patient_accepted',
  PATIENT_DECLINED: 'patient_declined',
  PATIENT_RESCHEDULED: 'patient_rescheduled',
  PATIENT_CANCELLED: 'patient_cancelled',
  SYSTEM_CANCELLED: 'system_cancelled',
  PATIENT_NO_SHOW: 'patient_no_show',
  DOCTOR_NO_SHOW: 'doctor_no_show',
} as const;

/** The rooms of on-demand consultations. */
export const ConsultationGPRoomCodeType = {
  FASTPASS_VROOM: 'FASTPASS_VROOM',
  MENTALHEALTH_VROOM: 'MENTALHEALTH_VROOM',
  REGULAR_VROOM: 'REGULAR_VROOM',
  UAT_NUVEXA: 'UAT_NUVEXA',
  VELORA_CHAT_GP: 'VELORA_CHAT_GP',
  VELORA_CHAT_MH: 'VELORA_CHAT_MH',
} as const;

/** Payment methods. Where nothing is to be paid, `GRATIS` takes the place of the chosen one. */
export const PaymentOptionsEnum = {
  CARD: 'CARD',
  PH_PAYMAYA: 'PH_PAYMAYA',
  PH_SHOPEEPAY: 'PH_SHOPEEPAY',
  PH_GCASH: 'PH_GCASH',
  PH_GRABPAY: 'PH_GRABPAY',
  DIRECT_DEBIT: 'DIRECT_DEBIT',
  GRATIS: 'GRATIS',
} as const;

/** Where the check of a delivery address stands. It never leaves the app. */
export const ADDRESS_STATUS = {
  DEFAULT: '',
  DENY: 'deny',
  GRANTED: 'granted',
  NOT_SERVICEABLE: 'not_serviceable',
  SERVICEABLE: 'SERVICEABLE',
} as const;

/** Size steps of icons, headings and texts. */
export const Sizes = { xs: 'xs', sm: 'sm', md: 'md', lg: 'lg', xl: 'xl', '2xl': '2xl' } as const;

/** Widths of a `CustomModal`. */
export const ModalSize = { xs: 'xs', sm: 'sm', md: 'md', lg: 'lg', xl: 'xl', full: 'full' } as const;

/** What the backend notes on a line of the cart. */
export const CartRemark = { PRICE_UPDATED: 'price updated', STORE_UPDATED: 'store updated', OOS: 'out of stock' } as const;

/** What a pharmacy does when a line of an order turns out to be unavailable, in the backend's words. */
export const CartItemConsent = {
  REPLACE: 'replace-with-alternative',
  CANCEL_ORDER: 'cancel-order',
  REMOVE: 'remove-item',
  RECOMMENDED: 'replace-item-with-recommended',
} as const;

export type ItemConsent = (typeof CartItemConsent)[keyof typeof CartItemConsent];
