/*
 * Keeps one kind of ticket in SupportTicketsStore, sorted and without duplicates, and gives it out
 * in the shape that ListState takes. Tickets get there by three ways: a read when the screen comes
 * into focus, further pages at the end of the list, and chat events that patch single rows. The
 * store is shared by every user of the same list, while errors, paging and the missed flag belong
 * to each use of the hook. Reads and pages share one counter, so whichever began last wins.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useId, useRef, useState } from 'react';
import { useSnapshot } from 'valtio';

import { useChannelHandler, useConnectionHandler } from '../../../components/chat/useChannelHandler';
import { useLatest } from '../../../components/useLatest';
import type { ChatChannel, DeskTicket } from '../../../platform/chat/chat';
import { getListBookViaChatTickets, getListTickets, getTicketByChannel, TICKETS_A_PAGE } from '../../../services/support/deskTickets';
import { SendbirdStore } from '../../../services/support/SendbirdStore';
import { SupportTicketsStore, type TicketList } from '../../../stores/SupportTicketsStore';

/**
 * The keys serve at run time too: onMessageReceived goes through them to learn whether another
 * list holds a channel.
 */
const load: Record<TicketList, (offset: number) => Promise<DeskTicket[]>> = {
  helpSupportTicket: (offset) => getListTickets(offset, { team: 'help-support' }),
  conciergeTicket: (offset) => getListTickets(offset, { team: 'concierge' }),
  diagnosticsTicket: (offset) => getListBookViaChatTickets(offset, { tag: 'diagnostics' }),
  homeCareTicket: (offset) => getListBookViaChatTickets(offset, { tag: 'homecare' }),
};

/**
 * A date that can't be parsed gives NaN, which would upset the sort; as 0 it goes behind the
 * recent ones.
 */
const activity = ({ updatedAt }: DeskTicket) => new Date(updatedAt).getTime() || 0;
const byActivity = (tickets: DeskTicket[]) => [...tickets].sort((one, other) => activity(other) - activity(one));

/**
 * A Map keeps the place of the first ticket with an id but the value of the last, so what is newly
 * read must come last to replace the old.
 */
const once = (tickets: DeskTicket[]) => [...new Map(tickets.map((ticket) => [ticket.id, ticket])).values()];

/** As many as are listed already: who comes back to the middle of a long list finds it as it was. */
async function readAnew(list: TicketList, count: number): Promise<DeskTicket[]> {
  // With pages of 10, 25 listed tickets make three reads, at 0, 10 and 20. An empty list gives 0
  // pages, hence the 1. The reads run side by side and may overlap if tickets move meanwhile, so
  // duplicates are dropped after.
  const pages = Array.from({ length: Math.ceil(count / TICKETS_A_PAGE) || 1 }, (_, page) => load[list](page * TICKETS_A_PAGE));
  return once((await Promise.all(pages)).flat());
}

const holds = (list: TicketList, url: string) => SupportTicketsStore.store[list].some(({ channelUrl }) => channelUrl === url);

const keyOf = ({ id }: DeskTicket) => String(id);

type State = { known?: boolean; error?: unknown; loadingMore?: boolean; ended?: boolean };

/**
 * The user's conversations of one kind, the latest activity first, for `ListState`. What happens in them shows at once,
 * so whoever comes back to the screen has only the newest read anew; all that are listed once something may be missed.
 */
export function useTicketList(list: TicketList) {
  const { token, userId } = useSnapshot(SendbirdStore.store);
  const tickets = useSnapshot(SupportTicketsStore.store)[list] as DeskTicket[];
  const isFocused = useIsFocused();
  const begin = useLatest();
  const [state, setState] = useState<State>({});
  /** The chat's connection was lost since all were read, or this page wasn't there to hear of changes. */
  const missed = useRef(true);

  const listed = () => SupportTicketsStore.store[list];
  const keep = (all: DeskTicket[]) => SupportTicketsStore.set(list, byActivity(all));

  async function read(all: boolean) {
    const isLatest = begin();
    // Cleared before the read and not after, so that a connection lost and regained meanwhile can
    // set it again and isn't forgotten.
    if (all) missed.current = false;
    try {
      const found = all ? await readAnew(list, listed().length) : await load[list](0);
      if (!isLatest()) return;
      // A full read replaces the list, so tickets that are gone disappear. A read of the newest
      // page is merged over what is listed.
      keep(all ? found : once([...listed(), ...found]));
      // Dropping the other fields also clears ended and the loadingMore of a page that this read
      // has overtaken.
      setState({ known: true });
    } catch (error) {
      if (all) missed.current = true;
      // What was listed before stays.
      if (isLatest()) setState((last) => ({ ...last, loadingMore: false, error }));
      // Passed on for whoever awaits refresh; the calls made in here swallow it, as the state
      // already holds it.
      throw error;
    }
  }

  const refresh = () => read(true);
  // An effect event sees the current values without making the effect below depend on them.
  const look = useEffectEvent(() => void read(missed.current).catch(() => undefined));
  const isReady = token !== null && userId !== '' && isFocused;
  useEffect(() => {
    if (isReady) look();
  }, [isReady, userId]);

  async function onEndReached() {
    if (!state.known || state.loadingMore || state.ended) return;
    const isLatest = begin();
    setState({ known: true, loadingMore: true });
    try {
      const page = await load[list](listed().length);
      if (!isLatest()) return;
      // New tickets push older ones down, so a page may repeat some that are listed. If nothing
      // new is left, the end is reached.
      const added = page.filter(({ id }) => !listed().some((one) => one.id === id));
      keep([...listed(), ...added]);
      setState({ known: true, ended: added.length === 0 });
    } catch (error) {
      if (isLatest()) setState({ known: true, error });
    }
  }

  const isListed = (url: string) => holds(list, url);
  const change = (url: string, changes: Partial<DeskTicket>) =>
    keep(listed().map((ticket) => (ticket.channelUrl === url ? { ...ticket, ...changes } : ticket)));

  async function onMessageReceived(channel: ChatChannel) {
    if (!isListed(channel.url)) {
      // Out of sight nobody waits for a new row: the return to the screen reads it.
      const isNew = !(Object.keys(load) as TicketList[]).some((other) => holds(other, channel.url));
      // The message doesn't tell which list its ticket belongs to, so each mounted list in focus
      // reads its newest page, and the filter of its own request decides.
      return isReady && isNew ? read(false) : undefined;
    }
    await follow(channel);
  }

  async function follow(channel: ChatChannel) {
    // The row moves to the top at once with the local time; status and agent follow when the
    // ticket has been fetched.
    change(channel.url, { channel, updatedAt: new Date().toISOString() });
    const { status, agent } = await getTicketByChannel(channel.url);
    change(channel.url, { status, agent });
  }

  /** What the person writes is told in no other way. */
  async function onChannelChanged(channel: ChatChannel) {
    const before = listed().find(({ channelUrl }) => channelUrl === channel.url);
    const last = channel.lastMessage;
    // Only a newer message of the person's own counts as activity. With 41 listed, their 42 moves
    // the row up; a later change with 42 still last replaces the channel and leaves the order
    // alone.
    const isOwn = last?.sender?.userId === userId && last.messageId > (before?.channel?.lastMessage?.messageId ?? 0);
    if (before && isOwn) await follow(channel);
    else if (before) change(channel.url, { channel });
  }

  const { sendbird } = SendbirdStore.store;
  // Two screens may use the same list at once. The added useId keeps their handlers apart, since
  // Sendbird registers handlers by id.
  const id = `${list}${useId()}`;
  useChannelHandler(sendbird, id, {
    onMessageReceived: (channel) => void onMessageReceived(channel).catch(() => undefined),
    onChannelChanged: (channel) => void onChannelChanged(channel).catch(() => undefined),
  });
  useConnectionHandler(sendbird, id, {
    onReconnectSucceeded() {
      // In focus everything is read again now; otherwise the flag waits for the return to the
      // screen.
      missed.current = true;
      if (isReady) void refresh().catch(() => undefined);
    },
  });

  // Undefined data means not read yet, an empty array means read and empty. Tickets left in the
  // store by an earlier visit show before the first read ends.
  return {
    data: state.known || tickets.length > 0 ? tickets : undefined,
    keyOf,
    loading: !state.known && !state.error,
    error: state.error,
    loadingMore: state.loadingMore,
    refresh,
    onEndReached: () => void onEndReached(),
  };
}

/**
 * The default covers a list that isn't read yet. Tickets with 2 unread, no channel and 3 unread
 * add up to 5.
 */
export const unreadOf = (tickets: readonly DeskTicket[] = []): number =>
  tickets.reduce((sum, { channel }) => sum + (channel?.unreadMessageCount ?? 0), 0);
