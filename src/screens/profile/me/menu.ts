/*
 * Lists the rows of the person's menu as plain data: title, image, target screen and the events to
 * log. ListItem takes such an entry as its props and acts on it when pressed.
 */
import {
  menuDependents, menuFavorites, menuPayments, menuPlans, menuProfile, menuRecords, menuSavedIds, menuSettings,
} from '../../../assets/images/images';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';

/**
 * Returns a function, so the events are sent at the press and not when this module loads. They go
 * out in the order given.
 */
const log = (...events: [name: string, definition: string][]) => () => events.forEach(([name, definition]) => logEventWithDefaultKey(name, definition));

/**
 * The const assertion keeps 'Subscriptions' a literal type, which navigateTo needs; as a plain
 * string it wouldn't fit.
 */
export const plansRow = {
  title: 'Plans & Subscriptions',
  Svg: menuPlans,
  navigateTo: 'Subscriptions',
  analyticsLog: log(['subscription', 'clicked subscription']),
} as const;

/**
 * The order here is the order on the screen. Health Records logs two events at each press, the
 * others one.
 */
export const menu = [
  {
    title: 'Health Records',
    Svg: menuRecords,
    navigateTo: 'Encounters',
    analyticsLog: log(['encounters', 'clicked encounters'], ['medical_records_select', 'clicked user medical record']),
  },
  { title: 'My Profile', Svg: menuProfile, navigateTo: 'ProfileDetails', analyticsLog: log(['my_profile', 'clicked my profile']) },
  { title: 'Payments', Svg: menuPayments, navigateTo: 'PaymentLink', analyticsLog: log(['payment_link', 'clicked payment link']) },
  { title: 'My Dependents', Svg: menuDependents, navigateTo: 'Dependents', analyticsLog: log(['dependents', 'clicked dependents']) },
  { title: 'Saved IDs', Svg: menuSavedIds, navigateTo: 'IdCards', analyticsLog: log(['saved_ids', 'clicked saved ids']) },
  { title: 'Favorites', Svg: menuFavorites, navigateTo: 'Favorites', analyticsLog: log(['favorites', 'clicked favorites']) },
  { title: 'Settings', Svg: menuSettings, navigateTo: 'Setting', analyticsLog: log(['settings', 'clicked settings']) },
] as const;
