import { askPermission, phone } from '../phone.web';

export const call = {
  askPermissions: async (): Promise<boolean> => askPermission('camera') === 'granted' && askPermission('microphone') === 'granted',
  openSettings: async (): Promise<void> => void phone.opened.push('settings'),
  useScreenOn(): void {},
};
