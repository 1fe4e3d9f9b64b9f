/*
 * Builds the navigator of the Home tab. Home itself is imported at the top and so loads with this
 * module, while Consultation and Favorite wait until their getters run.
 */
import { Home } from '../screens/home/Home';
import { createStack, type StackScreen } from './createStack';
import { pharmacyRoutes, type PharmacyParams } from '../screens/pharmacy/routes';

/** The pages that open inside the Home tab, over the tab bar. */
export type HomeStackParams = { HomePage: undefined; Consultation: undefined; Favorite: undefined } & Pick<PharmacyParams, 'Pharmacy'>;

/**
 * Pharmacy reuses the pharmacy's own route entry, and its params are picked from PharmacyParams,
 * so the two can't drift apart.
 */
const screens: Record<keyof HomeStackParams, StackScreen> = {
  HomePage: { getComponent: () => Home },
  Consultation: { getComponent: () => (require('../screens/home/consultation/Consultation') as typeof import('../screens/home/consultation/Consultation')).Consultation },
  Pharmacy: pharmacyRoutes.Pharmacy,
  Favorite: { getComponent: () => (require('../screens/home/Favorite') as typeof import('../screens/home/Favorite')).Favorite },
};

export const HomeStack = createStack<HomeStackParams>(screens);
