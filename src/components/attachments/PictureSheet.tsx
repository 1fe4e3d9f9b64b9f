import type { LocalFile } from '../../platform/files/file';
import { asUpload } from '../../utils/fileUtils';
import { toastFailure } from '../overlays/toast';
import { AttachmentSheet } from './AttachmentSheet';
import type { FileSourceOptions } from './useFileSources';

const choices = [
  { id: 'take_photo', title: 'Take a photo' },
  { id: 'upload_photos', title: 'Upload from file' },
] as const;

type Props = Pick<FileSourceOptions, 'onClose' | 'camera' | 'lens' | 'crop'> & {
  open: boolean;
  title: string;
  /** Decimal megabytes that a picture from the library must stay below. */
  limit?: number;
  onPicture: (picture: LocalFile) => void;
};

/** The attachment sheet of forms that take one picture. */
export function PictureSheet({ limit = 10, onPicture, ...props }: Props) {
  return (
    <AttachmentSheet
      {...props}
      choices={choices}
      rules={{ limit, tooLarge: `Image size must be smaller than ${limit}mb`, imagesOnly: true }}
      checked={['upload_photos']}
      refuse={toastFailure}
      onFileSelect={(file) => onPicture(asUpload(file))}
    />
  );
}
