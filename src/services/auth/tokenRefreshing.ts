import { proxy } from 'valtio';

const store = proxy({ loading: false });

/** Set while a renewal of the session's tokens is under way, so that only one runs. */
export const tokenRefreshing = {
  store,
  setLoading: (loading: boolean) => void (store.loading = loading),
};
