import appsFlyer from 'react-native-appsflyer';

/** A build without the service's key never starts it, nor does a phone whose owner said no. */
let started = false;

// The value says which campaign brought a person here; it never leads anywhere in the app.
const note = ({ data }: { data?: { deep_link_value?: string } }) => console.warn('Opened by a campaign', data?.deep_link_value);

export const attribution = {
  start({ devKey, appId }: { devKey: string; appId?: string }): void {
    started = true;
    appsFlyer.onAppOpenAttribution(note);
    appsFlyer.onDeepLink(note);
    appsFlyer
      // The first report waits for the person's answer about tracking: without it, iOS gives nothing to tell a campaign by.
      .initSdk({ devKey, appId, isDebug: false, onDeepLinkListener: true, timeToWaitForATTUserAuthorization: 60 })
      .catch((error: unknown) => console.warn('Attribution did not start', error));
  },
  /** Its owner doesn't want to be tracked: nothing more goes out, nor what still waits to. */
  stop(): void {
    if (started) appsFlyer.stop(true);
    started = false;
  },
  event(name: string, values: Record<string, unknown>): void {
    if (!started) return;
    appsFlyer.logEvent(name, values).catch((error: unknown) => console.warn('An attribution event failed', error));
  },
  /** By whom campaigns are judged. */
  setUser(userId: string): void {
    if (started) appsFlyer.setCustomerUserId(userId, () => undefined);
  },
};
