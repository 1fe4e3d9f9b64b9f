import { compareVersions, validateStrict } from 'compare-versions';

import { device } from '../platform/device';
import { AppStatusStore, writeAppStatus } from '../stores/AppStatusStore';
import { fetchWithin } from '../utils/fetchWithin';
import { address, settings } from './settings';

const PATIENCE = 20_000;

type Request<T> = {
  url_path: string;
  method: 'GET' | 'POST';
  headers?: Record<string, string>;
  payload?: object;
  onSuccess: (reply: T) => void;
  onError: (failure: unknown) => void;
};

/** A request to the app-status and open-beta endpoints. `onError` also hears of an answer that `onSuccess` could not take. */
export async function _fetch<T>({ url_path, method, headers, payload, onSuccess, onError }: Request<T>): Promise<void> {
  try {
    const reply = await fetchWithin(PATIENCE, address('OPEN_BETA_URL') + url_path, {
      method,
      headers: { 'Content-Type': 'application/json', ...headers },
      body: method === 'POST' ? JSON.stringify(payload) : undefined,
    });
    onSuccess(await reply.json());
  } catch (failure) {
    onError(failure);
  }
}

type StatusReply = { data: { appStatus: string; openBetaRegistration: boolean; maintenance: boolean } };

/** Reads the backend's status into `AppStatusStore`; a failure leaves the store as it was. */
export function readAppStatus(): Promise<void> {
  return _fetch<StatusReply>({
    url_path: '/status',
    method: 'GET',
    onSuccess: ({ data }) => writeAppStatus(data),
    onError: (failure) => console.warn('The app status was not read', failure),
  });
}

/** The version on the store's listing page, or null. */
export async function getAndroidVersion(listing: string): Promise<string | null> {
  try {
    const reply = await fetchWithin(PATIENCE, listing);
    if (reply.status !== 200) throw new Error('androidStoreURL is invalid.');
    return (await reply.text()).match(/\[\[\[['"]((\d+\.)+\d+)['"]\]\]\],/)?.[1] ?? null;
  } catch {
    return null;
  }
}

export async function getIOSVersion(page: string, country = 'ph'): Promise<string> {
  const appId = page.match(/.+id(\d+)/)?.[1];
  if (!appId) throw new Error('iosStoreURL is invalid.');
  const query = `?id=${appId}&country=${encodeURIComponent(country)}&${Date.now()}`;
  const reply = await fetchWithin(PATIENCE, address('IOS_STORE_LOOKUP_URL') + query, { headers: { 'cache-control': 'no-cache' } });
  const { results } = (await reply.json()) as { results: { version: string }[] };
  if (results.length === 0) throw new Error(`appID(${appId}) is not released.`);
  return results[0].version;
}

function isNewer(published: string | null, installed: string): boolean {
  return published !== null && validateStrict(published) && validateStrict(installed) && compareVersions(published, installed) > 0;
}

const isTestBuild = () => ['staging', 'uat'].includes(settings.APP_ENV);

/** Whether the store publishes a newer version than the installed one. Any failure means no. */
export async function isStoreVersionNewer(): Promise<boolean> {
  try {
    if (isTestBuild()) return false;
    if (device.system === 'android') {
      return isNewer(await getAndroidVersion(address('ANDROID_STORE_URL')), device.nativeVersion());
    }
    if (settings.APP_ENV !== 'prod') return false;
    return isNewer(await getIOSVersion(address('IOS_STORE_URL')), device.nativeVersion());
  } catch {
    return false;
  }
}

/** The check after a lost connection: Android only, against the version that the running script was built for. */
export async function isListingNewer(): Promise<boolean> {
  if (isTestBuild() || device.system === 'ios') return false;
  return isNewer(await getAndroidVersion(address('ANDROID_STORE_URL')), device.appVersion());
}

/** The store page of the published app on this phone's system. */
export const storePage = () => address(device.system === 'ios' ? 'IOS_STORE_URL' : 'ANDROID_STORE_URL');

/** Beta builds end when the live service opens. */
export const isBetaBuild = () => ['beta', 'uat', 'staging'].includes(settings.APP_ENV);

/** The screen that the backend's status closes the app for. A beta build that has ended stays ended, maintenance or not. */
export function closedBy({ appStatus, maintenance }: Pick<typeof AppStatusStore.store, 'appStatus' | 'maintenance'> = AppStatusStore.store): 'BetaClose' | 'Maintenance' | undefined {
  if (isBetaBuild() && appStatus === 'production') return 'BetaClose';
  return maintenance ? 'Maintenance' : undefined;
}
