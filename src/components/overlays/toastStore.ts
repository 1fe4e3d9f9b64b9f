/*
 * Holds the toasts on screen and one timer for each, so that closing early also cancels the timer.
 */
import type { ReactElement } from 'react';
import { proxy, ref } from 'valtio';

type Toast = { id: number; body: ReactElement };

/**
 * The ref keeps valtio from wrapping React elements, so a change must replace the list, not alter
 * it.
 */
const store = proxy({ shown: ref<readonly Toast[]>([]) });
const timers = new Map<number, ReturnType<typeof setTimeout>>();
let last = 0;

function close(id: number) {
  clearTimeout(timers.get(id));
  timers.delete(id);
  store.shown = ref(store.shown.filter((toast) => toast.id !== id));
}

export const ToastStore = {
  store,
  add(body: ReactElement, ms: number) {
    const id = ++last;
    store.shown = ref([...store.shown, { id, body }]);
    timers.set(
      id,
      setTimeout(() => close(id), ms),
    );
  },
  closeAll: () => store.shown.forEach((toast) => close(toast.id)),
};
