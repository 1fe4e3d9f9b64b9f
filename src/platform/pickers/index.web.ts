/*
 * Picks files through an input that is never put on the page and gives them the shape that phones
 * give, with a blob address for a path. A cancelled choice travels as an empty list, which the
 * pickers of a single file turn into null.
 */
import { askPermission, permissionOf, phone } from '../phone.web';
import type { PermissionControl, PhotoOptions, PickedFile } from './picked';

/** The browser's file window. The file's name ends its address, as on phones. */
function choose(accept: string, { capture = '', multiple = false } = {}): Promise<File[]> {
  return new Promise((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, capture, multiple });
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
}

function picked(file: File): PickedFile {
  const { name, type } = file;
  // The fragment doesn't change which blob is fetched, and `lastPart` finds the name behind it:
  // `blob:…#/scan.pdf` gives `scan.pdf`.
  return { uri: `${URL.createObjectURL(file)}#/${name}`, name, mimeType: type, fileName: name };
}

/**
 * Spreading false adds nothing, so a video comes out without `type`.
 */
const photos = async (options?: { capture?: string; multiple?: boolean }, accept = 'image/*'): Promise<PickedFile[]> =>
  (await choose(accept, options)).map((file) => ({ ...picked(file), ...(file.type.startsWith('image/') && { type: 'image' }) }));

export const pickers = {
  async takePhoto(_options: PhotoOptions = {}): Promise<PickedFile | null> {
    // `window.phone.hasNoCamera = true`: then the app's own camera screen takes over.
    if (phone.hasNoCamera) throw new Error('There is no camera');
    return (await photos({ capture: 'environment' }))[0] ?? null;
  },
  takeVideo: async (): Promise<PickedFile | null> => (await photos({ capture: 'environment' }, 'video/*'))[0] ?? null,
  pickPhoto: async ({ videos }: PhotoOptions = {}): Promise<PickedFile | null> => (await photos({}, videos ? 'image/*,video/*' : undefined))[0] ?? null,
  // The file window knows no limit: of five chosen with `most` 3, the first three stay.
  pickPhotos: async (most: number): Promise<PickedFile[]> => (await photos({ multiple: true })).slice(0, most),
  pickDocument: async (types: readonly string[] = []): Promise<PickedFile | null> => (await choose(types.join())).map(picked)[0] ?? null,
};

const control = (name: string): PermissionControl => ({
  read: async () => permissionOf(name),
  ask: async () => askPermission(name),
});

export const cameraPermission = control('camera');
/**
 * Keeping pictures asks under this same name, so an answer to either settles both.
 */
export const photosPermission = control('photos');
