/*
 * Builds the stack of the Home tab from a table of its pages.
 */
import { createStack, type StackScreen } from '../../navigation/createStack';
import { pharmacyRoutes, type PharmacyParams } from '../pharmacy/routes';

/** The pages that open inside the Home tab, over the tab bar. */
export type HomeStackParams = { HomePage: undefined; Consultation: undefined } & Pick<PharmacyParams, 'Pharmacy'>;

/**
 * Each require runs inside getComponent, so a page's module loads when the page is asked for. The
 * Record type rejects a table that lacks a declared page.
 */
const screens: Record<keyof HomeStackParams, StackScreen> = {
  HomePage: { getComponent: () => (require('./Home') as typeof import('./Home')).Home },
  Consultation: { getComponent: () => (require('./consultation/Consultation') as typeof import('./consultation/Consultation')).Consultation },
  Pharmacy: pharmacyRoutes.Pharmacy,
};

export const HomeStack = createStack<HomeStackParams>(screens);
