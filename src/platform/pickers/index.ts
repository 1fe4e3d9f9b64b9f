import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

import { lastPart, type PermissionControl, type PhotoOptions, type PickedFile } from './picked';

const still = ({ crop }: PhotoOptions): ImagePicker.ImagePickerOptions => ({
  mediaTypes: ['images'],
  quality: 1,
  allowsEditing: crop !== undefined,
  aspect: crop === 'free' ? undefined : crop,
});

function photo({ assets }: ImagePicker.ImagePickerResult): PickedFile | null {
  const asset = assets?.[0];
  if (!asset) return null;
  const { uri, mimeType, fileName } = asset;
  return { uri, name: lastPart(uri), type: 'image', mimeType, fileName: fileName ?? undefined };
}

/** The phone's own pickers. Each gives nothing when the person backs out. */
export const pickers = {
  /** Fails when the phone's camera can't be opened. */
  takePhoto: async (options: PhotoOptions = {}) => photo(await ImagePicker.launchCameraAsync(still(options))),
  pickPhoto: async (options: PhotoOptions = {}) => photo(await ImagePicker.launchImageLibraryAsync(still(options))),
  async pickDocument(): Promise<PickedFile | null> {
    const { assets } = await DocumentPicker.getDocumentAsync({ type: '*/*', copyToCacheDirectory: true });
    const asset = assets?.[0];
    return asset ? { uri: asset.uri, name: lastPart(asset.uri), mimeType: asset.mimeType, fileName: asset.name } : null;
  },
};

export const cameraPermission: PermissionControl = {
  read: async () => (await ImagePicker.getCameraPermissionsAsync()).status,
  ask: async () => (await ImagePicker.requestCameraPermissionsAsync()).status,
};

export const photosPermission: PermissionControl = {
  read: async () => (await ImagePicker.getMediaLibraryPermissionsAsync()).status,
  ask: async () => (await ImagePicker.requestMediaLibraryPermissionsAsync()).status,
};
