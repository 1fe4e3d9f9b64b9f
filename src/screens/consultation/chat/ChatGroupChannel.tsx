import { useNavigation } from '@react-navigation/native';

import { doctor } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { ChatLoading } from '../../../components/chat/ChatLoading';
import { Conversation } from '../../../components/chat/Conversation';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { useParams } from '../../../navigation/useParams';
import { CUT_OFF, useConsultation } from '../useConsultation';
import { endConsultation, usePatientEnteredRoom, useSessionEnd } from '../useSessionEnd';
import { useChatChannel } from './useChatChannel';

/** Signals tell of the end; this only makes up for one that got lost. */
const INTERVAL = 15_000;

/** The chat between a patient and the doctor: a consultation of its own, or beside a video call. */
export function ChatGroupChannel() {
  const navigation = useNavigation();
  const room = useParams('GroupChannel');
  const { eventId, fromWhereby = false, userId } = room;
  const { event, stage } = useConsultation(eventId, INTERVAL, 'cache-and-network');
  const { client, channel, error, isCutOff, retry } = useChatChannel(room);

  useSessionEnd(eventId, stage, event?.service);
  usePatientEnteredRoom(eventId, !fromWhereby);
  // From a call it leads back to the call; a consultation by chat isn't left by a slip.
  useBackGuard(() => !fromWhereby);

  return (
    <BaseScreen enableInactivity>
      <CommonHeader title={channel?.name ?? ''} about={isCutOff ? CUT_OFF : undefined} customFunction={navigation.goBack} />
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
          onGone={() => endConsultation(eventId)}
        />
      )}
    </BaseScreen>
  );
}
