/*
 * Handles files by their blob addresses: fetch reads them back for sizes and uploads, and kept
 * bytes get a new address.
 */
import { outside } from '../outside';
import type { LocalFile } from './file';

// Picked files have blob addresses here; asking again for their size costs nothing.
async function read(uri: string) {
  return (await fetch(uri)).blob();
}

export const files = {
  size: (uri: string): Promise<number | null> =>
    read(uri).then(
      (blob) => blob.size,
      () => null,
    ),
  keep: async (_name: string, bytes: ArrayBuffer): Promise<string> => URL.createObjectURL(new Blob([bytes])),
  isPicked: (uri: string): boolean => uri.startsWith('blob:'),
  offer: ({ uri }: Pick<LocalFile, 'uri' | 'type'>): Promise<boolean> => outside.open(uri),
  async toUpload({ uri, name, type }: LocalFile): Promise<Blob> {
    // The bytes are read before the request is made, so an address that can't be read rejects
    // here.
    return new File([await read(uri)], name, { type });
  },
};
