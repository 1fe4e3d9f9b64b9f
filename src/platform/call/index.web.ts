import { askPermission } from '../phone.web';

export const call = {
  // The microphone is not asked for once the camera is refused.
  askPermissions: async (): Promise<boolean> => askPermission('camera') === 'granted' && askPermission('microphone') === 'granted',
  useScreenOn(): void {},
};
