/*
 * Answers for the photo library in a browser, with permissions from the phone module's table.
 */
import { askPermission, permissionOf, phone } from '../phone.web';
import type { PermissionControl } from '../pickers/picked';

export const keepingPermission: PermissionControl = {
  read: async () => permissionOf('photos'),
  ask: async () => askPermission('photos'),
};

/** `window.phone.photos`: the addresses of what was kept. */
export async function keepPhoto(address: string, _mimeType: string): Promise<void> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The picture answered ${answer.status}`);
  // A failed fetch never gets this far. The list is replaced, not changed, so one read earlier
  // stays as it was.
  phone.photos = [...((phone.photos as string[] | undefined) ?? []), address];
}
