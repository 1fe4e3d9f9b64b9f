import { Directory, Paths } from 'expo-file-system';
import { Image } from 'expo-image';
import { type TurboModule, TurboModuleRegistry } from 'react-native';

/**
 * Where the pickers, the camera and the photo tools put their copies, inside the phone's cache, and where Android keeps
 * what its web views have loaded: attached pictures, too.
 */
const copies = ['Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker', 'WebView'];

/** Besides those copies, what lies in the cache without a folder: PDFs and other files that the app kept for a while. */
async function clearFiles() {
  for (const entry of Paths.cache.list()) {
    if (entry instanceof Directory && !copies.includes(entry.name)) continue;
    try {
      entry.delete();
    } catch (error) {
      // One that is in use keeps none of the others.
      console.warn('A file was left in the cache', error);
    }
  }
}

interface Networking extends TurboModule {
  clearCookies: (done: (cleared: boolean) => void) => void;
}

/** On Android these are the cookies of web pages, too. */
const clearCookies = () => new Promise((resolve) => TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(resolve));

/** Removes what pictures, files and pages have left of the user on the phone. */
export async function clearLeftovers(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache(), clearFiles(), clearCookies()]);
}
