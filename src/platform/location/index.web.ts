/*
 * Answers with a position held in memory, which phone.location replaces, and takes the permission
 * from the shared phone controls.
 */
import { askPermission, phone } from '../phone.web';
import type { Position } from './position';

let here: Position = { latitude: 14.6431, longitude: 121.0601 };

/** Puts the phone somewhere else. */
phone.location = (position: Position) => void (here = position);

export const location = {
  askPermission: async (): Promise<boolean> => askPermission('location') === 'granted',
  current: async (): Promise<Position> => here,
};
