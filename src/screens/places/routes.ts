import type { StackScreen } from '../../navigation/createStack';
import type { Pinned } from './map/usePin';

export type PlacesParams = {
  /** `enabledBack`: the arrow only goes one screen back. */
  Address: { enabledBack?: boolean } | undefined;
  AddressSearch: undefined;
  AddressMap: {
    /** The kind of address that is added: "home" or "work"; "SAVED" gives a used place a label of its own. */
    addAddressType?: string;
    editAddress?: boolean;
    /** The place search came back to an address that is being added or edited. */
    isAddEditAddressSearch?: boolean;
    /** The place that the search has found. */
    found?: Pinned;
  };
};

export const placesRoutes: Record<keyof PlacesParams, StackScreen> = {
  Address: { getComponent: () => (require('./list/Address') as typeof import('./list/Address')).Address },
  AddressSearch: { getComponent: () => (require('./AddressSearch') as typeof import('./AddressSearch')).AddressSearch },
  AddressMap: { getComponent: () => (require('./map/AddressMap') as typeof import('./map/AddressMap')).AddressMap },
};
