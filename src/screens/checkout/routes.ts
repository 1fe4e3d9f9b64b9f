/*
 * Declares the params of the checkout's two routes and how their screens are loaded. Keying the
 * table by CheckoutParams makes a route without a screen a type error.
 */
import type { VerifiedVoucher, VoucherQuestion } from '../../graphql/VoucherQueries';
import type { StackScreen } from '../../navigation/createStack';
import type { CheckoutParams as Consultation } from '../../services/consultations/checkoutParams';

export type CheckoutParams = {
  Checkout: Consultation;
  /** For orders of medicines and for plans; the consultation's own page opens as a dialog. */
  VerifyVoucher: Pick<VoucherQuestion, 'serviceType' | 'service'> & {
    /**
     * Readonly, so VerifyVoucher copies the list before it puts it into the question.
     */
    items: readonly { price?: number; quantity?: number; sku?: string }[];
    onSuccess: (voucher: VerifiedVoucher) => void;
  };
};

/**
 * The require stands inside getComponent, so a screen's module is loaded when it is first asked
 * for, not with this table.
 */
export const checkoutRoutes: Record<keyof CheckoutParams, StackScreen> = {
  Checkout: { getComponent: () => (require('./Checkout') as typeof import('./Checkout')).Checkout, options: { undisturbed: true } },
  VerifyVoucher: { getComponent: () => (require('./promo/VerifyVoucher') as typeof import('./promo/VerifyVoucher')).VerifyVoucher, options: { undisturbed: true } },
};
