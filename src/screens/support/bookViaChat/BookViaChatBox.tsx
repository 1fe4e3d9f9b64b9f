/*
 * Sets up a desk chat for one service. The route's params give the channel and the subject,
 * useDeskChat supplies the messages and the actions on them, and DeskChat draws the page with
 * requestMessage for each message. Errors of the chat and of its files end in the same network
 * error.
 */
import { useCallback } from 'react';

import { customerSupport } from '../../../assets/images/images';
import type { FileSourceOptions } from '../../../components/attachments/useFileSources';
import { useGoBack } from '../../../components/buttons/useGoBack';
import type { DrawMessage } from '../../../components/chat/ChatMessages';
import { useParams } from '../../../navigation/useParams';
import { showNetworkError } from '../../../components/support/useBookViaChat';
import { DeskChat } from '../desk/DeskChat';
import { useDeskChat } from '../desk/useDeskChat';
import { requestMessage } from './requestMessage';

const PAGE = 20;
/** A longer list begins anew with each message that goes out. */
const LONG = 30;

const photos: Pick<FileSourceOptions, 'camera' | 'crop' | 'fit'> = { camera: 'both', crop: 'free', fit: [800, 1000] };

/** A request for a laboratory test or for care at home, arranged by chat. */
export function BookViaChatBox() {
  const { channel, title, subject, isCreatingTicket } = useParams('BookViaChatBox');
  const goBack = useGoBack();
  const fail = () => showNetworkError(goBack);
  // requestMessage finds this request by the marker in data and uses its text as the key of the
  // form to show.
  const request = { message: subject, data: JSON.stringify({ type: 'NOTIFICATION_SUBJECT' }), messageType: 'admin' } as const;
  const chat = useDeskChat(channel, { limit: PAGE, subject: isCreatingTicket && subject ? request : undefined, onError: fail });
  const { userId, messages, resend, reset } = chat;

  // A failed resend may reject; the rejection is caught here so that it doesn't go unhandled.
  const drawMessage = useCallback<DrawMessage>(
    (item) => requestMessage({ item, service: subject, userId, resend: (failed) => void resend(failed).catch(() => undefined) }),
    [subject, userId, resend],
  );

  // A new ticket needs two messages before writing opens, as the request itself counts as one; an
  // existing chat needs one. Sending resets a list of 31 messages, but not one of 30.
  return (
    <DeskChat
      chat={chat}
      title={title}
      icon={customerSupport}
      drawMessage={drawMessage}
      canWrite={messages.length > (isCreatingTicket ? 1 : 0)}
      onSend={() => messages.length > LONG && reset()}
      onFileFailed={fail}
      photos={photos}
      trims
    />
  );
}
