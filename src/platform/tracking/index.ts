import { getTrackingPermissionsAsync, isAvailable, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Asks whether usage may be tracked, unless that is settled or the system has no such question. */
export async function askForTracking(): Promise<void> {
  if (!isAvailable() || (await getTrackingPermissionsAsync()).granted) return;
  await requestTrackingPermissionsAsync();
}
