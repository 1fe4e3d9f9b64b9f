import { proxy } from 'valtio';

export enum InactivityStatusEnum {
  ACTIVE = 'ACTIVE',
  COUNTDOWN = 'COUNTDOWN',
  TIMEOUT = 'TIMEOUT',
}

/** With the countdown that follows, a person is timed out about ten minutes after the last touch. */
export const DEFAULT_INACTIVITY_TIMEOUT = 585_000;

const store = proxy({ isOpen: false, status: InactivityStatusEnum.ACTIVE });

export const InactivityStore = {
  store,
  open: () => void (store.isOpen = true),
  close: () => void (store.isOpen = false),
  setStatus: (status: InactivityStatusEnum) => void (store.status = status),
  /** A screen that opens counts as activity, but doesn't let anybody back in whose time is out. */
  reset(): void {
    if (store.status !== InactivityStatusEnum.TIMEOUT) Object.assign(store, { isOpen: false, status: InactivityStatusEnum.ACTIVE });
  },
};
