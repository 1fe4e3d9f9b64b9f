import { getAnalytics, logEvent } from '@react-native-firebase/analytics';

/** The service takes letters, digits and underscores, forty at most, and refuses the event otherwise. */
const validName = (name: string) => name.replace(/['’]/g, '').replace(/\W+/g, '_').slice(0, 40);

export const analytics = {
  event: (name: string, params: Record<string, unknown>): void => logEvent(getAnalytics(), validName(name), params),
  screen: (name: string): void =>
    logEvent(getAnalytics(), 'screen_view', { screen_name: name, screen_class: name } as Record<string, unknown>),
};
