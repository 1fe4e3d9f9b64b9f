/*
 * Opens a support ticket for a person asking for help. The chat session and a fresh profile are
 * fetched side by side, then the ticket is made. Only after that are the purchase stores cleared
 * and the ticket handed to SupportFeedbackStore.
 */
import { UserData } from '../../graphql/SupportQueries';
import type { ChatChannel, DeskTicket } from '../../platform/chat/chat';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { PaymentStore } from '../../stores/PaymentStore';
import { SupportFeedbackStore } from '../../stores/SupportFeedbackStore';
import { client } from '../client';
import { NotSent, Unanswered } from '../failure';
import { createChatTicket, type SupportTeam, type TicketAttempt } from './deskTickets';

type Wish = { subject: string; team: SupportTeam; pageLabel: string; transactionNumber: string };

/** Who writes, as the backend knows them now. */
export async function readProfile() {
  const { data } = await client.query({ query: UserData, fetchPolicy: 'network-only' });
  if (!data?.fetchUserDataV2) throw new Unanswered();
  return data.fetchUserDataV2;
}

/** Opens a conversation with a team. What was being bought is over then: the agents help with it. */
export async function startConversation(
  wish: Wish,
  attempt: TicketAttempt,
  createSendbirdCredentials: () => Promise<object | null>,
): Promise<{ channel: ChatChannel; ticket: DeskTicket }> {
  const [session, profile] = await Promise.all([createSendbirdCredentials(), readProfile()]);
  // A null session stops here, before createChatTicket touches the attempt.
  if (!session) throw new NotSent('Failed to Create Ticket Restart your app');
  // A retry must pass the same attempt: createChatTicket notes in it whether a ticket may already
  // exist.
  const made = await createChatTicket({ ...wish, profile }, attempt);
  // A failure above skips these resets, so the checkout survives for another try.
  CheckoutStore.resetStore();
  PaymentStore.resetPayment();
  SupportFeedbackStore.setTicket(made.ticket);
  return made;
}
