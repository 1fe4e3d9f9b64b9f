import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

export const tracking = {
  /** Whether the person has said no. Only iPhones ask. */
  isRefused: async (): Promise<boolean> => (await getTrackingPermissionsAsync()).status === 'denied',
  /** Asks whether usage may be tracked, unless that is settled. */
  ask: async (): Promise<void> => void (await requestTrackingPermissionsAsync()),
};
