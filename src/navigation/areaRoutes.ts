import { registrationRoutes } from '../screens/auth/registrationRoutes';
import { bookingRoutes } from '../screens/booking/routes';
import { checkoutRoutes } from '../screens/checkout/routes';
import { consultationRoutes } from '../screens/consultation/routes';
import { dashboardRoutes } from '../screens/dashboard/routes';
import { doctorsRoutes } from '../screens/doctors/routes';
import { galleryRoutes } from '../screens/gallery/routes';
import { idsRoutes } from '../screens/ids/routes';
import { legacyRoutes } from '../screens/legacy/routes';
import { myPlanRoutes } from '../screens/myPlan/routes';
import { ordersRoutes } from '../screens/orders/routes';
import { paymentsRoutes } from '../screens/payments/routes';
import { pharmaCheckoutRoutes } from '../screens/pharmaCheckout/routes';
import { pharmacyRoutes } from '../screens/pharmacy/routes';
import { placesRoutes } from '../screens/places/routes';
import { plansRoutes } from '../screens/plans/routes';
import { profileRoutes } from '../screens/profile/routes';
import { recordsRoutes } from '../screens/records/routes';
import { searchRoutes } from '../screens/search/routes';
import { supportRoutes } from '../screens/support/routes';
import type { GalleryParams } from '../screens/gallery/routes';
import type { StackScreen } from './createStack';
import type { RootParams, startRoutes } from './routes';

/** The screens beyond the sign-in, registration among them. */
export const areaRoutes: Record<Exclude<keyof RootParams, keyof typeof startRoutes | keyof GalleryParams>, StackScreen> = {
  ...bookingRoutes,
  ...checkoutRoutes,
  ...consultationRoutes,
  ...dashboardRoutes,
  ...doctorsRoutes,
  ...idsRoutes,
  ...legacyRoutes,
  ...myPlanRoutes,
  ...ordersRoutes,
  ...paymentsRoutes,
  ...pharmacyRoutes,
  ...pharmaCheckoutRoutes,
  ...placesRoutes,
  ...plansRoutes,
  ...profileRoutes,
  ...recordsRoutes,
  ...registrationRoutes,
  ...searchRoutes,
  ...supportRoutes,
  // The pages of the Home tab once more, without the tab bar.
  Explore: { getComponent: () => (require('./HomeStack') as typeof import('./HomeStack')).HomeStack },
  ...galleryRoutes,
};
