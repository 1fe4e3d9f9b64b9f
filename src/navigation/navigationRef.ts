import { createNavigationContainerRef, type NavigationState, type PartialState } from '@react-navigation/native';

import type { RouteFacts } from './createStack';

type AppParams = ReactNavigation.RootParamList;

/** Through it, code outside screens reads the current route. */
export const navigationRef = createNavigationContainerRef<AppParams>();

export function currentRoute() {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
}

/** What its table says of the route that shows. */
export const currentFacts = (): RouteFacts => (navigationRef.isReady() ? (navigationRef.getCurrentOptions() as RouteFacts) : undefined) ?? {};

type Step = {
  [Name in keyof AppParams]: Name | { name: Name; params?: AppParams[Name]; state?: PartialState<NavigationState> };
}[keyof AppParams];

let isWhole = false;
const waiting: (() => void)[] = [];

/** In browsers the screens beyond the sign-in come after the first one; whoever wants to go there waits for them. */
export function tellAllThere(): void {
  isWhole = true;
  waiting.splice(0).forEach((go) => go());
}

/** The pages that can be gone to by name, once all of them are there. */
export const routeNames = (): readonly string[] | undefined => (isWhole ? navigationRef.getRootState()?.routeNames : undefined);

/** Replaces the whole stack: flows end so. The last route named is the one that shows. */
export function resetTo(...steps: Step[]): void {
  if (!navigationRef.isReady()) return;
  const routes = steps.map((step) => (typeof step === 'string' ? { name: step } : step));
  const known = navigationRef.getRootState()?.routeNames ?? [];
  if (!isWhole && routes.some(({ name }) => !known.includes(name))) return void waiting.push(() => resetTo(...steps));
  navigationRef.resetRoot({ index: routes.length - 1, routes } as PartialState<NavigationState>);
}

/** Where flows end. */
export const goHome = () => resetTo({ name: 'Dashboard', params: { screen: 'Home' } });
/** To the page where doctors are chosen, with Home below. */
export const goToConsultation = () => resetTo({ name: 'Dashboard', params: { screen: 'Home', params: { screen: 'Consultation', initial: false } } });
export const goToOrders = () => resetTo({ name: 'Dashboard', params: { screen: 'Activity', params: { screen: 'Activity', params: { activeSelected: 'Order' } } } });
