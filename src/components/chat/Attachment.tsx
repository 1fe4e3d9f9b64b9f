import type { ChatMessage } from '../../platform/chat/chat';
import { FileProvider } from './FileProvider';
import { PhotoProvider } from './PhotoProvider';

type Props = {
  file: NonNullable<ChatMessage['file']>;
  isOwn: boolean;
  /** On a document. */
  label: string;
  /** Whether photos may be kept on the phone. */
  canKeep?: boolean;
};

/** A file that was sent: shown, if it is something to look at. */
export function Attachment({ file, isOwn, label, canKeep }: Props) {
  if (!file.type || /image|video/.test(file.type)) return <PhotoProvider file={file} canKeep={canKeep} />;
  return <FileProvider file={file} label={label} isOwn={isOwn} />;
}
