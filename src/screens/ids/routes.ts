/*
 * Names the ID screens, the params they take and how each is loaded. There are two levels:
 * `idsRoutes` are the outer routes, and `selectIdScreens` fill the stack that opens under
 * SelectSaveId.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';

import type { IdChip } from '../../components/ids/idTypes';
import type { SavedId } from '../../graphql/SavedIdQueries';
import type { StackScreen } from '../../navigation/createStack';
import type { DiscountId } from '../../stores/DiscountIdStore';

/** The routes inside "SelectSaveId", reached by `navigate('SelectSaveId', { screen, params })`. */
export type SelectIdScreens = {
  ViewSaveIds: undefined;
  /**
   * The whole card travels with the route, so the page reads it from there and not from the list.
   */
  ViewSaveId: { item: DiscountId };
  SaveId: undefined;
};

export type IdsParams = {
  IdCards: undefined;
  /** With a card, the form changes it; `ownerId`: the dependent to whom a new one belongs; `checkoutTakes`: the types that the checkout below takes. */
  SavedIdsForm: { document?: SavedId; ownerId?: string; checkoutTakes?: readonly IdChip['value'][] } | undefined;
  SelectSaveId: NavigatorScreenParams<SelectIdScreens> | undefined;
};

/**
 * Each `require` stands inside its getter, so a screen's module isn't loaded along with this
 * table. The `Record` over the param keys makes a route without an entry a type error.
 */
export const idsRoutes: Record<keyof IdsParams, StackScreen> = {
  IdCards: { getComponent: () => (require('./IdCards') as typeof import('./IdCards')).IdCards },
  SavedIdsForm: { getComponent: () => (require('./form/CardForm') as typeof import('./form/CardForm')).CardForm },
  SelectSaveId: {
    // That module imports `selectIdScreens` from here and uses it while loading; importing it at
    // the top would close a circle.
    getComponent: () => (require('./select/SelectIdStackNavigation') as typeof import('./select/SelectIdStackNavigation')).SelectIdStackNavigation,
  },
};

export const selectIdScreens: Record<keyof SelectIdScreens, StackScreen> = {
  ViewSaveIds: { getComponent: () => (require('./select/ViewSaveIds') as typeof import('./select/ViewSaveIds')).ViewSaveIds },
  ViewSaveId: { getComponent: () => (require('./select/ViewSaveIdDocuments') as typeof import('./select/ViewSaveIdDocuments')).ViewSaveIdDocuments },
  SaveId: { getComponent: () => (require('./form/CreateUserDocuments') as typeof import('./form/CreateUserDocuments')).CreateUserDocuments },
};
