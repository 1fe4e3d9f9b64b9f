import { SendbirdUpdateTicket } from '../../../graphql/SupportQueries';
import type { DeskTicket } from '../../../platform/chat/chat';
import { client } from '../../../services/client';
import { SendbirdStore } from '../../../services/support/SendbirdStore';

/** Rates a ticket; one that is still open is closed with the comment first. The person has gone on by then. */
export async function sendFeedback({ id, channelUrl, status, status2 }: DeskTicket, score: number, comment: string): Promise<void> {
  try {
    if (status !== 'CLOSED' || status2 !== 'CLOSED') await SendbirdStore.store.sendbird.connection().closeTicket(channelUrl, comment);
  } catch (error) {
    console.warn('The ticket was not closed', error);
  }
  try {
    await client.mutate({
      mutation: SendbirdUpdateTicket,
      variables: { ticketId: id, score, comment: comment || 'comment not found' },
      errorPolicy: 'all',
    });
  } catch (error) {
    console.warn('The rating was not sent', error);
  }
}
