import { AttachmentSheet } from './AttachmentSheet';
import type { FileSourceOptions } from './useFileSources';

const choices = [
  { id: 'take_photo', title: 'Take a photo' },
  { id: 'upload_photos', title: 'Upload from Photos' },
  { id: 'select_files', title: 'Select from files' },
] as const;

const rules = { limit: 5, tooLarge: 'Image size must be smaller than 5mb' };
const all = choices.map(({ id }) => id);

type Props = Pick<FileSourceOptions, 'onClose' | 'onFileSelect'> & { open: boolean };

/** The attachment sheet of forms: any file below five megabytes. */
export function UploadOptionsModal(props: Props) {
  return <AttachmentSheet {...props} title="Upload attachment" choices={choices} rules={rules} checked={all} />;
}
