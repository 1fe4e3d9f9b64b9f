/*
 * Shows the chat channel given in the route params beneath a header that names its ticket. The
 * conversation gets the shared Sendbird client and renders at once, while the ticket is looked up
 * separately and only fills in the title.
 */
import { useEffect, useState } from 'react';

import { ConciergeIcon } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { Conversation } from '../../../components/chat/Conversation';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { useParams } from '../../../navigation/useParams';
import { getTicketByChannel } from '../../../services/support/deskTickets';
import { SendbirdStore } from '../../../services/support/SendbirdStore';

/** The plain conversation of one ticket. Nothing leads here at present. */
export function ChatBox() {
  const { channel, userId } = useParams('ChatBox');
  // Stays empty until the ticket arrives, and also when the lookup fails.
  const [title, setTitle] = useState('');

  useEffect(() => {
    // The second handler swallows a rejection, so a failed lookup costs only the title.
    getTicketByChannel(channel.url).then(
      (ticket) => setTitle(`ticket: ${ticket.id} ${ticket.title}`),
      () => undefined,
    );
  }, [channel.url]);

  return (
    <BaseScreen enableInactivity>
      <CommonHeader title={title} />
      <Conversation client={SendbirdStore.store.sendbird} channel={channel} userId={userId} icon={ConciergeIcon} typing="typing..." />
    </BaseScreen>
  );
}
