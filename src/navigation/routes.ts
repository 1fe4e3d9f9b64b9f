/*
 * Joins the params of the separate areas into one type for the whole app and gathers the routes
 * that are there from the start. Only the shell and auth routes are imported as values; the other
 * imports are types and vanish when compiled. A value import from another area would pull its
 * routes into the start, which browsers avoid by loading `areaRoutes` later. That table takes its
 * required keys from `RootParams`, so a route added to an area's params without a screen fails the
 * type check.
 */
import type { RegistrationParams } from '../screens/auth/registrationRoutes';
import { authRoutes, type AuthParams } from '../screens/auth/routes';
import type { BookingParams } from '../screens/booking/routes';
import type { CheckoutParams } from '../screens/checkout/routes';
import type { ConsultationParams } from '../screens/consultation/routes';
import type { DashboardParams, DashboardTabs } from '../screens/dashboard/routes';
import type { DoctorsParams } from '../screens/doctors/routes';
import type { GalleryParams } from '../screens/gallery/routes';
import type { ActivityStackParams } from './ActivityStack';
import type { HomeStackParams } from './HomeStack';
import type { IdsParams } from '../screens/ids/routes';
import type { LegacyParams } from '../screens/legacy/routes';
import type { MyPlanParams } from '../screens/myPlan/routes';
import type { OrdersParams } from '../screens/orders/routes';
import type { PaymentsParams } from '../screens/payments/routes';
import type { PharmaCheckoutParams } from '../screens/pharmaCheckout/routes';
import type { PharmacyParams } from '../screens/pharmacy/routes';
import type { PlacesParams } from '../screens/places/routes';
import type { ConciergeScreens, PlansParams } from '../screens/plans/routes';
import type { ProfileParams } from '../screens/profile/routes';
import type { RecordsParams } from '../screens/records/routes';
import type { SearchParams } from '../screens/search/routes';
import { shellRoutes, type ShellParams } from '../screens/shell/routes';
import type { SupportParams } from '../screens/support/routes';
import type { StackScreen } from './createStack';

/** Every route of the root stack with its params, joined from the areas. */
export type RootParams = ShellParams &
  AuthParams &
  RegistrationParams &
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

/**
 * An intersection: a name found on both sides would need params that satisfy both at once.
 */
export type AppParams = RootParams & NestedParams;

/**
 * React Navigation reads this global interface for its default types, so `useNavigation` knows
 * these routes without a type argument. The link table and `resetTo` take their route names from
 * it as well: renaming a route shows up there as a type error.
 */
declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends AppParams {}
  }
}

/** From the start to the MPIN. Every other screen is in `areaRoutes.ts`. */
export const startRoutes: Record<keyof (ShellParams & AuthParams), StackScreen> = { ...shellRoutes, ...authRoutes };
