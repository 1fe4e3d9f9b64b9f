import { authRoutes, type AuthParams } from '../screens/auth/routes';
import { bookingRoutes, type BookingParams } from '../screens/booking/routes';
import { checkoutRoutes, type CheckoutParams } from '../screens/checkout/routes';
import { consultationRoutes, type ConsultationParams } from '../screens/consultation/routes';
import { dashboardRoutes, type DashboardParams, type DashboardTabs } from '../screens/dashboard/routes';
import { doctorsRoutes, type DoctorsParams } from '../screens/doctors/routes';
import { galleryRoutes, type GalleryParams } from '../screens/gallery/routes';
import type { ActivityStackParams } from './ActivityStack';
import type { HomeStackParams } from './HomeStack';
import { idsRoutes, type IdsParams } from '../screens/ids/routes';
import { legacyRoutes, type LegacyParams } from '../screens/legacy/routes';
import { myPlanRoutes, type MyPlanParams } from '../screens/myPlan/routes';
import { ordersRoutes, type OrdersParams } from '../screens/orders/routes';
import { paymentsRoutes, type PaymentsParams } from '../screens/payments/routes';
import { pharmaCheckoutRoutes, type PharmaCheckoutParams } from '../screens/pharmaCheckout/routes';
import { pharmacyRoutes, type PharmacyParams } from '../screens/pharmacy/routes';
import { placesRoutes, type PlacesParams } from '../screens/places/routes';
import { plansRoutes, type ConciergeScreens, type PlansParams } from '../screens/plans/routes';
import { profileRoutes, type ProfileParams } from '../screens/profile/routes';
import { recordsRoutes, type RecordsParams } from '../screens/records/routes';
import { searchRoutes, type SearchParams } from '../screens/search/routes';
import { shellRoutes, type ShellParams } from '../screens/shell/routes';
import { supportRoutes, type SupportParams } from '../screens/support/routes';
import type { StackScreen } from './createStack';

/** Every route of the root stack with its params, joined from the areas. */
export type RootParams = ShellParams &
  AuthParams &
  BookingParams &
  CheckoutParams &
  ConsultationParams &
  DashboardParams &
  DoctorsParams &
  IdsParams &
  LegacyParams &
  MyPlanParams &
  OrdersParams &
  PaymentsParams &
  PharmacyParams &
  PharmaCheckoutParams &
  PlacesParams &
  PlansParams &
  ProfileParams &
  RecordsParams &
  SearchParams &
  SupportParams & { Explore: undefined } & GalleryParams;

/** Routes inside nested navigators, which screens reach by their bare names. */
type NestedParams = Omit<DashboardTabs, 'Activity'> & HomeStackParams & ActivityStackParams & ConciergeScreens;

export type AppParams = RootParams & NestedParams;

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends AppParams {}
  }
}

export const routes: Record<Exclude<keyof RootParams, keyof GalleryParams>, StackScreen> = {
  ...shellRoutes,
  ...authRoutes,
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
  ...searchRoutes,
  ...supportRoutes,
  // The pages of the Home tab once more, without the tab bar.
  Explore: { getComponent: () => (require('./HomeStack') as typeof import('./HomeStack')).HomeStack },
  ...galleryRoutes,
};
