/*
 * Adds and removes files in a list that the caller owns, handing a new array to setFiles on each
 * change and telling the user why a file is refused.
 */
import { showAlert } from '../../../platform/alert';
import type { LocalFile } from '../../../platform/files/file';
import type { PickedFile } from '../../../platform/pickers/picked';
import { asUpload } from '../../../utils/fileUtils';

/**
 * With five files held the sixth is refused, before its name is looked at. The alert below spells
 * the number out, so both must change together.
 */
const MOST = 5;

/** What the patient sends along. */
export function useAttachments(files: LocalFile[], setFiles: (files: LocalFile[]) => void) {
  return {
    files,
    add({ uri, name, fileName, mimeType }: PickedFile): void {
      // Converted first, so that the name compared with the held files is the one this file would
      // be kept under.
      const file = asUpload({ uri, name: fileName ?? name, mimeType });
      if (files.length >= MOST) showAlert({ title: 'Only maximum of 5 files is allowed' });
      else if (files.some((held) => held.name === file.name)) showAlert({ title: 'Duplicate File', message: 'Please select file with different name' });
      else setFiles([...files, file]);
    },
    remove: (uri: string): void => setFiles(files.filter((file) => file.uri !== uri)),
  };
}
