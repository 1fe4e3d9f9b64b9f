import { File, Paths } from 'expo-file-system';
import { Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';

import type { PermissionControl } from '../pickers/picked';

/** Only to add pictures: the app sees none of those that are there. */
export const keepingPermission: PermissionControl = {
  read: async () => (await getPermissionsAsync(true)).status,
  ask: async () => (await requestPermissionsAsync(true)).status,
};

/** Adds a picture to the phone's photos. The library takes files alone, and tells their kind by the extension. */
export async function keepPhoto(address: string, mimeType: string): Promise<void> {
  if (!address.startsWith('http')) return void (await Asset.create(address));
  const copy = new File(Paths.cache, `photo.${mimeType.split('/')[1] || 'jpeg'}`);
  await File.downloadFileAsync(address, copy, { idempotent: true });
  await Asset.create(copy.uri);
  copy.delete();
}
