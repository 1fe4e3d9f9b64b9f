import { proxy } from 'valtio';

const store = proxy({ loading: false });

/** Whether a renewal of the session's tokens is under way. */
export const tokenRefreshing = {
  store,
  setLoading: (loading: boolean) => void (store.loading = loading),
};
