/*
 * Turns a press into a support ticket with a chat, and leads to that chat. Credentials and profile
 * are fetched side by side, then the ticket is created and put into the feedback store, and the
 * navigation is given back as the way on. `useAction` takes it once the spinner is gone and this
 * screen is in front; a failure at any step ends in the network alert instead of a toast.
 */
import { useRef } from 'react';

import { useAction } from '../useAction';
import { resetTo } from '../../navigation/navigationRef';
import { showAlert } from '../../platform/alert';
import { SupportFeedbackStore } from '../../stores/SupportFeedbackStore';
import { NotSent } from '../../services/failure';
import { bookViaChat, requestOf, type ServiceType } from '../../services/support/bookViaChat';
import { createChatTicket, type TicketAttempt } from '../../services/support/deskTickets';
import { useSendbirdCreds } from '../../services/support/sendbirdCreds';
import { readProfile } from '../../services/support/startConversation';

export const showNetworkError = (onPress?: () => void): void =>
  showAlert({
    title: 'Network error',
    message: 'Chat messages cannot be loaded at this time. Please check your internet connection and try again later.',
    buttons: [{ text: 'OK', onPress }],
  });

/** Asks a coordinator, by chat, to arrange a laboratory test or care at home. */
export function useBookViaChat() {
  const { createSendbirdCredentials } = useSendbirdCreds();
  // One attempt for each type of service, kept in a ref so that it outlives renders and failed
  // presses.
  const attempts = useRef<Partial<Record<ServiceType, TicketAttempt>>>({});

  const { run } = useAction(
    async (type: ServiceType) => {
      const { tag, subject } = bookViaChat[type];
      const [session, profile] = await Promise.all([createSendbirdCredentials(), readProfile()]);
      // Missing credentials take the same path as a failed request: the alert shows, and no ticket
      // is created.
      if (!session) throw new NotSent();
      // Made at the first press for this type; a later press hands the same object to
      // `createChatTicket` again, with whatever that call has noted in it.
      const attempt = (attempts.current[type] ??= { open: false });
      const { channel, ticket } = await createChatTicket({ subject, team: type, tag, profile }, attempt);
      SupportFeedbackStore.setTicket(ticket);
      const params = { channel, subject, title: requestOf({ id: ticket.id, customFields: { team: type } }).title, isCreatingTicket: true };
      // Given back, not called here: it replaces the screens, this one included, so it must wait
      // until the work is over.
      return () => resetTo({ name: 'Dashboard', params: { screen: 'Messages', params: { tag } } }, { name: 'BookViaChatBox', params });
    },
    { onFailure: () => showNetworkError() },
  );

  return { createBookViaChatTicket: run };
}
