/*
 * Hands the route's params to TeamChat for customer support; the fixed props follow the spread, so
 * they win over params of the same name.
 */
import { customerSupport } from '../../../assets/images/images';
import { useParams } from '../../../navigation/useParams';
import { WelcomeChatMessages } from './greetings';
import { TeamChat } from './TeamChat';

export function HelpSupportChatBox() {
  return (
    <TeamChat
      {...useParams('HelpSupportChatBox')}
      title="Customer Support"
      icon={customerSupport}
      typing="customer support is typing..."
      Welcome={WelcomeChatMessages}
    />
  );
}
