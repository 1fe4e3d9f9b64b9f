import type { SavedId } from '../graphql/SavedIdQueries';
import { userStore } from './userStore';

/** A saved ID with its owner's name, as the plan checkouts show it. */
export type DiscountId = SavedId & { owner: string };

const store = userStore<{ idSelected: DiscountId | null }>(() => ({ idSelected: null }));

/** Carries the ID that was chosen for a discount from the route "SelectSaveId" back to the checkout of a plan. */
export const DiscountIdStore = {
  store,
  setSelectedId: (card: DiscountId): void => void (store.idSelected = card),
  reset: (): void => void (store.idSelected = null),
};
