import { askPermission, permissionOf, phone } from '../phone.web';
import type { PermissionControl, PhotoOptions, PickedFile } from './picked';

/** The browser's file window. The file's name ends its address, as on phones. */
function choose(accept: string, capture = ''): Promise<File | null> {
  return new Promise((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, capture });
    input.onchange = () => resolve(input.files?.[0] ?? null);
    input.oncancel = () => resolve(null);
    input.click();
  });
}

function picked(file: File | null): PickedFile | null {
  if (!file) return null;
  const { name, type } = file;
  return { uri: `${URL.createObjectURL(file)}#/${name}`, name, mimeType: type, fileName: name };
}

async function photo(capture?: string): Promise<PickedFile | null> {
  const file = picked(await choose('image/*', capture));
  return file && { ...file, type: 'image' };
}

export const pickers = {
  async takePhoto(_options: PhotoOptions = {}): Promise<PickedFile | null> {
    // `window.phone.hasNoCamera = true`: then the app's own camera screen takes over.
    if (phone.hasNoCamera) throw new Error('There is no camera');
    return photo('environment');
  },
  pickPhoto: (_options: PhotoOptions = {}): Promise<PickedFile | null> => photo(),
  pickDocument: async (): Promise<PickedFile | null> => picked(await choose('')),
};

const control = (name: string): PermissionControl => ({
  read: async () => permissionOf(name),
  ask: async () => askPermission(name),
});

export const cameraPermission = control('camera');
export const photosPermission = control('photos');
