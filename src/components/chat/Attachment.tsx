import type { ChatMessage } from '../../platform/chat/chat';
import { FileProvider } from './FileProvider';
import { PhotoProvider } from './PhotoProvider';

type Props = {
  file: NonNullable<ChatMessage['file']>;
  isOwn: boolean;
  /** On a document. */
  label: string;
};

/** A file that was sent: shown, if it is something to look at. */
export function Attachment({ file, isOwn, label }: Props) {
  if (!file.type || /image|video/.test(file.type)) return <PhotoProvider file={file} />;
  return <FileProvider file={file} label={label} isOwn={isOwn} />;
}
