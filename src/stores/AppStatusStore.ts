/*
 * Keeps the app's release and maintenance status in one valtio proxy that is shared by the whole
 * app. writeAppStatus copies a backend status into it through the setters and derives openBeta on
 * the way.
 */
import { proxy } from 'valtio';

export const APP_STATUS = { OPEN_BETA: 'open-beta' } as const;

type AppStatus = {
  openBeta: boolean;
  /** "open-beta", "closed-beta" or "production"; null until a status has arrived. */
  appStatus: string | null;
  openBetaRegistration: boolean;
  maintenance: boolean;
};

/**
 * Until a status arrives, registration counts as open and maintenance as off.
 */
const store = proxy<AppStatus>({
  openBeta: false,
  appStatus: null,
  openBetaRegistration: true,
  maintenance: false,
});

export const AppStatusStore = {
  store,
  setOpenBeta: (openBeta: boolean) => void (store.openBeta = openBeta),
  setAppStatus: (appStatus: string | null) => void (store.appStatus = appStatus),
  setOpenBetaRegistration: (open: boolean) => void (store.openBetaRegistration = open),
  setMaintenance: (maintenance: boolean) => void (store.maintenance = maintenance),
};

/** Takes over one status of the backend. */
export function writeAppStatus(status: Omit<AppStatus, 'openBeta'>): void {
  // Derived, not sent: "open-beta" gives true; "production" or null gives false.
  AppStatusStore.setOpenBeta(status.appStatus === APP_STATUS.OPEN_BETA);
  AppStatusStore.setAppStatus(status.appStatus);
  AppStatusStore.setOpenBetaRegistration(status.openBetaRegistration);
  AppStatusStore.setMaintenance(status.maintenance);
}
