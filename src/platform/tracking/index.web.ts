/*
 * Answers from the phone module's table, where asking grants whatever was not settled.
 */
import { askPermission, permissionOf } from '../phone.web';

export const tracking = {
  isRefused: async (): Promise<boolean> => permissionOf('tracking') === 'denied',
  ask: async (): Promise<void> => void askPermission('tracking'),
};
