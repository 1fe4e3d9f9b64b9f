/*
 * Asks for the foreground permission and reads the position with expo-location, keeping only
 * latitude and longitude of the result.
 */
import * as Location from 'expo-location';

import type { Position } from './position';

export const location = {
  async askPermission(): Promise<boolean> {
    return (await Location.requestForegroundPermissionsAsync()).granted;
  },
  async current(): Promise<Position> {
    const { coords } = await Location.getCurrentPositionAsync();
    return { latitude: coords.latitude, longitude: coords.longitude };
  },
};
