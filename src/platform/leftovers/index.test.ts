/*
 * Fills a mocked cache, runs clearLeftovers and checks which names remain and that the picture
 * caches and the cookies were each cleared once.
 */
import { Image } from 'expo-image';
import { TurboModuleRegistry } from 'react-native';

import { clearLeftovers } from './index';

/**
 * Jest lets a mock factory use an outer variable only when its name begins with "mock".
 */
const mockLeft = new Set<string>();
jest.mock('expo-image', () => ({ Image: { clearMemoryCache: jest.fn(), clearDiskCache: jest.fn() } }));
jest.mock('expo-file-system', () => {
  class Entry {
    name: string;
    constructor(given: string) {
      this.name = given;
    }
    delete = () => {
      // This entry is listed first, so the deletions after it show that one failure doesn't stop
      // the rest.
      if (this.name === 'in-use.tmp') throw new Error('It is in use');
      mockLeft.delete(this.name);
    };
  }
  class Directory extends Entry {
    /**
     * A dot in the name makes a file, so http-cache is a directory and is passed over.
     */
    list = () => [...mockLeft].map((name) => (name.includes('.') ? new Entry(name) : new Directory(name)));
  }
  return { Directory, Paths: { cache: new Directory('cache') } };
});

test('after a sign-out no picture, file or cookie of the user is left', async () => {
  // It has to call done, or clearLeftovers would never resolve.
  const clearCookies = jest.fn((done: () => void) => done());
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ clearCookies } as never);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The last one is the system's own.
  for (const name of ['in-use.tmp', '5f1c.pdf', '5f1c.pdf.tmp', 'ImagePicker', 'ImageManipulator', 'Camera', 'DocumentPicker', 'WebView', 'http-cache']) mockLeft.add(name);
  await clearLeftovers();
  expect([...mockLeft]).toEqual(['in-use.tmp', 'http-cache']);
  for (const cleared of [Image.clearMemoryCache, Image.clearDiskCache, clearCookies]) expect(cleared).toHaveBeenCalledTimes(1);
});
