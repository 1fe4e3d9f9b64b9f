import { File, Paths } from 'expo-file-system';

import { device } from '../device';
import type { LocalFile } from './file';

export const files = {
  /** Bytes of a local file; none when there is no such file. */
  async size(uri: string): Promise<number | null> {
    const file = new File(uri);
    return file.exists ? file.size : null;
  },
  /** Keeps bytes until the system needs their room, and gives their address. Those of the same name go. */
  async keep(name: string, bytes: ArrayBuffer): Promise<string> {
    const file = new File(Paths.cache, name);
    file.create({ overwrite: true });
    file.write(new Uint8Array(bytes));
    return file.uri;
  },
  /** Whether the address is that of a picked file, which the phone keeps until it is sent. */
  isPicked: (uri: string): boolean => uri.startsWith(Paths.cache.uri),
  /** Offers the apps that take such a file. Gives whether there is one. */
  async offer({ uri, type }: Pick<LocalFile, 'uri' | 'type'>): Promise<boolean> {
    const path = decodeURIComponent(uri.replace('file://', ''));
    try {
      const { default: ReactNativeBlobUtil } = await import('react-native-blob-util');
      await (device.system === 'ios' ? ReactNativeBlobUtil.ios.presentOptionsMenu(path) : ReactNativeBlobUtil.android.actionViewIntent(path, type));
      return true;
    } catch {
      return false;
    }
  },
  /** A local file as the phone's form data takes it, by its address or by its bytes: read only when the request goes out. */
  async toUpload({ uri, name, type }: LocalFile): Promise<Blob> {
    return { uri, name, type, bytes: () => new File(uri).bytes() } as unknown as Blob;
  },
};
