import { getAnalytics, logEvent } from '@react-native-firebase/analytics';

export const analytics = {
  event: (name: string, params: Record<string, unknown>): void => logEvent(getAnalytics(), name, params),
  screen: (name: string): void =>
    logEvent(getAnalytics(), 'screen_view', { screen_name: name, screen_class: name } as Record<string, unknown>),
};
