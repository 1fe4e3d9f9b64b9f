import * as DocumentPicker from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

import { device } from '../device';
import { lastPart, type PermissionControl, type PhotoOptions, type PickedFile } from './picked';

const photos: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  quality: 1,
  // iPhones keep photos in a format that other people's browsers can't show.
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

/** The editor of iPhones cuts everything to a square. */
const canCut = (crop: PhotoOptions['crop']) => (device.system === 'ios' ? typeof crop === 'object' && crop[0] === crop[1] : crop !== undefined);

const still = ({ crop, videos }: PhotoOptions): ImagePicker.ImagePickerOptions => ({
  ...photos,
  mediaTypes: videos ? ['images', 'videos'] : photos.mediaTypes,
  allowsEditing: canCut(crop),
  aspect: crop === 'free' ? undefined : crop,
});

async function shrink({ uri, width, height }: ImagePicker.ImagePickerAsset, [widest, highest]: [number, number]): Promise<string> {
  const scale = Math.min(widest / width, highest / height);
  if (scale >= 1) return uri;
  const smaller = await ImageManipulator.manipulate(uri).resize({ width: Math.round(width * scale) }).renderAsync();
  return (await smaller.saveAsync({ compress: 1, format: SaveFormat.JPEG })).uri;
}

async function toFile(asset: ImagePicker.ImagePickerAsset, { fit }: PhotoOptions = {}): Promise<PickedFile> {
  const uri = fit ? await shrink(asset, fit) : asset.uri;
  const mimeType = uri === asset.uri ? asset.mimeType : 'image/jpeg';
  return { uri, name: lastPart(uri), ...(asset.type !== 'video' && { type: 'image' }), mimeType, fileName: asset.fileName ?? undefined };
}

const photo = async ({ assets }: ImagePicker.ImagePickerResult, options: PhotoOptions) => (assets?.[0] ? toFile(assets[0], options) : null);

/** The phone's own pickers. Each gives nothing when the person backs out. */
export const pickers = {
  /** Fails when the phone's camera can't be opened. */
  takePhoto: async (options: PhotoOptions = {}) => photo(await ImagePicker.launchCameraAsync(still(options)), options),
  takeVideo: async () => photo(await ImagePicker.launchCameraAsync({ mediaTypes: ['videos'] }), {}),
  pickPhoto: async (options: PhotoOptions = {}) => photo(await ImagePicker.launchImageLibraryAsync(still(options)), options),
  /** Several at once; none when the person backs out. */
  async pickPhotos(most: number): Promise<PickedFile[]> {
    const { assets } = await ImagePicker.launchImageLibraryAsync({ ...photos, allowsMultipleSelection: true, selectionLimit: most });
    // Older phones let people choose as many as they like.
    return Promise.all((assets ?? []).slice(0, most).map((asset) => toFile(asset)));
  },
  /** `types`: the MIME types that will do; any when absent. */
  async pickDocument(types: readonly string[] = ['*/*']): Promise<PickedFile | null> {
    const { assets } = await DocumentPicker.getDocumentAsync({ type: [...types], copyToCacheDirectory: true });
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
