import { AttachmentSheet } from './AttachmentSheet';
import type { FileSource, FileSourceOptions } from './useFileSources';

const choices = [
  { id: 'take_photo', title: 'Take a photo' },
  { id: 'upload_photos', title: 'Upload from Photos' },
  { id: 'select_files', title: 'Select from files' },
] as const;

const withVideos = [choices[0], { id: 'take_video', title: 'Take a video' }, ...choices.slice(1)] as const;

const all = choices.map(({ id }) => id);

type Props = Omit<FileSourceOptions, 'rules' | 'checked'> & {
  open: boolean;
  /** The sources whose files must stay below five megabytes; all of them when absent. */
  checked?: readonly FileSource[];
  tooLarge?: string;
};

/** The attachment sheet of forms and chats: any file. */
export function UploadOptionsModal({ checked = all, tooLarge = 'Image size must be smaller than 5mb', ...props }: Props) {
  return <AttachmentSheet {...props} title="Upload attachment" choices={props.videos ? withVideos : choices} rules={{ limit: 5, tooLarge }} checked={checked} />;
}
