import appsFlyer from 'react-native-appsflyer';

export const attribution = {
  start({ devKey, appId }: { devKey: string; appId?: string }): void {
    appsFlyer
      .initSdk({ devKey, appId, isDebug: false })
      .catch((error: unknown) => console.warn('Attribution did not start', error));
  },
  event(name: string, values: Record<string, unknown>): void {
    appsFlyer.logEvent(name, values).catch((error: unknown) => console.warn('An attribution event failed', error));
  },
};
