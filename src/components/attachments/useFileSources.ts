import { useNavigation } from '@react-navigation/native';

import { showAlert } from '../../platform/alert';
import { files } from '../../platform/files';
import { cameraPermission, pickers } from '../../platform/pickers';
import { lastPart, type PhotoOptions, type PickedFile } from '../../platform/pickers/picked';
import { errorText } from '../../utils/errorText';
import { closeThen } from '../../utils/flow';
import { useAction } from '../useAction';
import { refusal, type FileRules } from './fileRules';
import { cameraDenied, mayUse } from './mayUse';

export type FileSource = 'take_photo' | 'take_video' | 'upload_photos' | 'select_files';

export type FileSourceOptions = PhotoOptions & {
  onClose: () => void;
  /** Takes each accepted file. */
  onFileSelect: (file: PickedFile) => void | Promise<void>;
  rules: FileRules;
  /** The sources whose files the rules hold for. */
  checked: readonly FileSource[];
  /** "app": the app's own camera screen instead of the phone's; "both": also for who backs out of the phone's. */
  camera?: 'phone' | 'app' | 'both';
  /** Which side of the phone the app's own camera looks out of at first: the front, unless this says "back". */
  lens?: 'back';
  /** Tells the person why a file was refused; an alert when absent. */
  refuse?: (reason: string) => void;
};

const alertReason = (title: string) => showAlert({ title });

/** Fetches one file from the camera, the library or the phone's files, and hands it over when the rules allow it. */
export function useFileSources(options: FileSourceOptions): (source: FileSource) => Promise<void> {
  const { onClose, onFileSelect, rules, checked, camera = 'phone', lens, crop, fit, videos, refuse = alertReason } = options;
  const navigation = useNavigation();

  async function handOver(file: PickedFile) {
    try {
      await onFileSelect(file);
    } catch (error) {
      refuse(errorText(error));
    }
  }

  async function offer(source: FileSource, file: PickedFile | null) {
    if (!file) return;
    const reason = checked.includes(source) ? refusal(await files.size(file.uri), file.mimeType, rules) : undefined;
    if (reason) refuse(reason);
    else await handOver(file);
  }

  function openAppCamera() {
    navigation.navigate('ImageCamera', { lens, setImageData: ({ uri }) => void handOver({ uri, name: lastPart(uri) }) });
  }

  async function takePhoto() {
    if (camera === 'app') {
      onClose();
      openAppCamera();
      return;
    }
    if (!(await mayUse(cameraPermission, cameraDenied))) return;
    onClose();
    const photo = await pickers.takePhoto({ crop, fit }).catch(() => undefined);
    if (photo === undefined || (photo === null && camera === 'both')) await closeThen(300, openAppCamera);
    else await offer('take_photo', photo);
  }

  const fetch: Record<FileSource, () => Promise<void>> = {
    take_photo: takePhoto,
    async take_video() {
      if (!(await mayUse(cameraPermission, cameraDenied))) return;
      onClose();
      await offer('take_video', await pickers.takeVideo());
    },
    async upload_photos() {
      onClose();
      await offer('upload_photos', await pickers.pickPhoto({ crop, fit, videos }));
    },
    // The sheet stays open: whoever takes the file closes it.
    select_files: async () => offer('select_files', await pickers.pickDocument()),
  };

  const onFailure = (failure: unknown) => console.warn(`No file: ${errorText(failure)}`);
  return useAction((source: FileSource) => fetch[source](), { spinner: false, onFailure }).run;
}
