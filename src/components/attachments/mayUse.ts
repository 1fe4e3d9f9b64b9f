import { showAlert } from '../../platform/alert';
import { outside } from '../../platform/outside';
import type { PermissionControl } from '../../platform/pickers/picked';

type Words = { title: string; message: string };

export const cameraDenied: Words = { title: 'Camera permission is denied', message: 'Enable camera permission to share your photos and libary.' };

/** Asks for a permission once. Whoever has refused it before reads so, with the way to the phone's settings. */
export async function mayUse(permission: PermissionControl, denied: Words): Promise<boolean> {
  const answer = await permission.read();
  if (answer === 'undetermined') return (await permission.ask()) !== 'denied';
  if (answer === 'granted') return true;
  showAlert({
    ...denied,
    buttons: [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Ok', onPress: outside.openSettings },
    ],
  });
  return false;
}
