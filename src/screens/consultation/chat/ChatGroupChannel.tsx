import { useNavigation } from '@react-navigation/native';

import { doctor } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { ChatLoading } from '../../../components/chat/ChatLoading';
import { Conversation } from '../../../components/chat/Conversation';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { useRoom } from '../../../navigation/rooms';
import { useParams } from '../../../navigation/useParams';
import type { ChatChannel } from '../../../platform/chat/chat';
import { CUT_OFF, useConsultation } from '../useConsultation';
import { endConsultation, usePatientEnteredRoom, useSessionEnd } from '../useSessionEnd';
import { useChatChannel } from './useChatChannel';

/** Signals tell of the end; this only makes up for one that got lost. */
const INTERVAL = 15_000;

/** The chat service's name for a channel that nobody has named. */
const UNNAMED = 'Group Channel';

const titleOf = ({ name, members }: ChatChannel, userId: string) =>
  name && name !== UNNAMED
    ? name
    : members
        .filter((member) => member.userId !== userId)
        .map(({ nickname }) => nickname)
        .join(', ');

/** The chat between a patient and the doctor: a consultation of its own, or beside a video call. */
export function ChatGroupChannel() {
  const navigation = useNavigation();
  const room = useParams('GroupChannel');
  const { eventId, fromWhereby = false, userId } = room;
  const { event, stage } = useConsultation(eventId, INTERVAL, 'cache-and-network');
  const { client, channel, error, isCutOff, retry } = useChatChannel(room);

  useRoom({ eventId, chats: [room.channelUrl] });
  useSessionEnd(eventId, stage, event?.service);
  usePatientEnteredRoom(eventId, !fromWhereby);
  // From a call it leads back to the call; a consultation by chat isn't left by a slip.
  useBackGuard(() => !fromWhereby);

  return (
    <BaseScreen enableInactivity>
      <CommonHeader centred title={channel ? titleOf(channel, userId) : ''} about={isCutOff ? CUT_OFF : undefined} customFunction={navigation.goBack} />
      {error !== undefined && <ListFailure error={error} refresh={retry} />}
      {error === undefined && !channel && <ChatLoading />}
      {channel && (
        <Conversation
          client={client}
          channel={channel}
          userId={userId}
          icon={doctor}
          typing="Your doctor is typing..."
          whenEmpty="Your doctor reads what you write here."
          onGone={() => endConsultation(eventId, undefined)}
        />
      )}
    </BaseScreen>
  );
}
