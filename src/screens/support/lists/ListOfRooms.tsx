/*
 * Joins the state of the chat session with that of one ticket list and hands the result to
 * ListState. The session comes first: without it the tickets can't be read.
 */
import type { ReactElement } from 'react';

import { ListState } from '../../../components/lists/ListState';
import type { ChatChannel, DeskTicket } from '../../../platform/chat/chat';
import { SendbirdStore } from '../../../services/support/SendbirdStore';
import { ChatLoader } from './ChatLoader';
import { MainCard } from './MainCard';
import type { ChatSession } from './useChatSession';
import type { useTicketList } from './useTicketList';

type Props = {
  session: ChatSession;
  rooms: ReturnType<typeof useTicketList>;
  icon: number;
  titleOf: (ticket: DeskTicket) => string;
  whenEmpty: ReactElement;
  enter: (ticket: DeskTicket, channel: ChatChannel) => void;
};

/** Conversations with people, with all that can become of the list. */
export function ListOfRooms({ session, rooms, icon, titleOf, whenEmpty, enter }: Props) {
  async function next(ticket: DeskTicket) {
    // A ticket may come without its channel, which is then fetched by address. If that fails,
    // enter is not called.
    const channel = ticket.channel ?? (await SendbirdStore.store.sendbird.connection().getChannel(ticket.channelUrl));
    enter(ticket, channel);
  }

  if (session.hasNone) return whenEmpty;
  // The later spread wins: while the session is down, its error and loading replace those of the
  // list, and a retry opens the session instead of reading tickets.
  return (
    <ListState
      {...rooms}
      {...(!session.isUp && { error: session.error, loading: !session.error, refresh: session.open })}
      renderItem={(ticket) => <MainCard ticket={ticket} title={titleOf(ticket)} icon={icon} next={next} />}
      whileLoading={<ChatLoader />}
      whenEmpty={whenEmpty}
    />
  );
}
