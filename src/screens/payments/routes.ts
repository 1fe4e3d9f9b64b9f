import type { StackScreen } from '../../navigation/createStack';
import type { CardRefusal } from '../../services/payments/paymentOrder';
import type { Stage } from '../../services/payments/road';
import type { CardDetails } from './cards/cardDetails';

export type PaymentsParams = {
  /** Shows the page of a card's bank or of a wallet, whichever `PaymentStore` holds. */
  PaymentProcess: {
    /** In pesos, as numeric text. */
    amount: string;
    service?: 'consult' | 'pharmacy' | 'plan';
    eventId?: string;
    /** What the agents call the page, should the payment fail. */
    helpPage?: string;
    /** By which they know the payment. */
    transactionNumber?: string;
    /** The page closes once the payment doesn't wait for the person any more. */
    payment: { stage: Stage };
    /** The card's owner is confirmed, or came back from the wallet: the checkout goes on. */
    handleWebViewCheckout: () => void;
    /** Left without an outcome, by whatever way. */
    onBack: () => void;
    /** For checkouts with a page of their own about it. */
    onCardRefused?: (refusal: CardRefusal) => void;
    /** The person wants to pay anew after a failure: the page closes. */
    onTryAgain?: () => void;
  };
  PaymentMethod: { amount?: string; /** Of a plan, which not every checkout sells for a wallet. */ plan?: { wallets: boolean } } | undefined;
  /** A plan charges its card again and again. */
  PaymentMethodConsultationAdd: { isReusable?: boolean } | undefined;
  LinkResult: { title: string; desc: string; image: number; buttonText: string; onPress: () => void };
  PaymentLink: undefined;
  PaymentMethodLink: undefined;
  PaymentMethodAdd: undefined;
  CreditDebitAdd: undefined;
  LinkSettings: CardDetails;
  // Nothing leads to these.
  Payment: { checkoutUrl?: string; onPaymentCaptured?: () => void; onPaymentFailed?: () => void };
  CardDetailsForm: { amount: string; onPaymentCaptured?: () => void };
  CreditDebitAddProcess: { amount: string; tokenId: string; onEnd?: (isConfirmed: boolean) => void };
  PromoCode: undefined;
  LinkInstruction: undefined;
};

const list = () => require('./cards/PaymentLink') as typeof import('./cards/PaymentLink');

export const paymentsRoutes: Record<keyof PaymentsParams, StackScreen> = {
  PaymentProcess: { getComponent: () => (require('./process/PaymentProcess') as typeof import('./process/PaymentProcess')).PaymentProcess, options: { undisturbed: true } },
  PaymentMethod: { getComponent: () => (require('./method/PaymentMethod') as typeof import('./method/PaymentMethod')).PaymentMethod, options: { undisturbed: true } },
  PaymentMethodConsultationAdd: {
    getComponent: () => (require('./method/PaymentMethodConsultationAdd') as typeof import('./method/PaymentMethodConsultationAdd')).PaymentMethodConsultationAdd,
    options: { undisturbed: true },
  },
  LinkResult: { getComponent: () => (require('./LinkResult') as typeof import('./LinkResult')).LinkResult },
  PaymentLink: { getComponent: () => list().PaymentLink },
  PaymentMethodLink: { getComponent: () => list().PaymentLink },
  PaymentMethodAdd: { getComponent: () => list().PaymentMethodAdd, options: { undisturbed: true } },
  CreditDebitAdd: { getComponent: () => (require('./cards/CreditDebitAdd') as typeof import('./cards/CreditDebitAdd')).CreditDebitAdd, options: { undisturbed: true } },
  LinkSettings: { getComponent: () => (require('./cards/LinkSettings') as typeof import('./cards/LinkSettings')).LinkSettings },
  Payment: { getComponent: () => (require('./older/Payment') as typeof import('./older/Payment')).ConsultationPayment, options: { undisturbed: true } },
  CardDetailsForm: { getComponent: () => (require('./older/CardDetailsForm') as typeof import('./older/CardDetailsForm')).CardDetailsForm, options: { undisturbed: true } },
  CreditDebitAddProcess: {
    getComponent: () => (require('./older/CreditDebitAddProcess') as typeof import('./older/CreditDebitAddProcess')).CreditDebitAddProcess,
    options: { undisturbed: true },
  },
  PromoCode: { getComponent: () => (require('./older/PromoCode') as typeof import('./older/PromoCode')).PromoCode },
  LinkInstruction: { getComponent: () => (require('./older/LinkInstruction') as typeof import('./older/LinkInstruction')).LinkInstruction },
};
