import { ConciergeIcon } from '../../../assets/images/images';
import { useParams } from '../../../navigation/useParams';
import { ChatLanding } from '../landing/ChatLanding';
import { ConciergeWelcomeMsg } from './greetings';
import { TeamChat } from './TeamChat';

export function ConciergeChatBox() {
  const { channel, ...rest } = useParams('ConciergeChatBox');
  // A link from outside leads to the chat as a push does.
  if (typeof channel === 'string') return <ChatLanding channelUrl={channel} />;
  return <TeamChat {...rest} channel={channel} title="Concierge Tavi" icon={ConciergeIcon} typing="typing..." Welcome={ConciergeWelcomeMsg} />;
}
