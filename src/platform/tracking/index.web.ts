import { askPermission } from '../phone.web';

export async function askForTracking(): Promise<void> {
  askPermission('tracking');
}
