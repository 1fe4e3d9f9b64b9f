import type { DeskTicket } from '../platform/chat/chat';
import { userStore } from './userStore';

const none: DeskTicket[] = [];

const store = userStore(() => ({ helpSupportTicket: none, conciergeTicket: none, diagnosticsTicket: none, homeCareTicket: none }));

export type TicketList = keyof typeof store;

/** The conversations as they were last listed: the next visit shows them at once. */
export const SupportTicketsStore = {
  store,
  set: (list: TicketList, tickets: DeskTicket[]) => void (store[list] = tickets),
};
