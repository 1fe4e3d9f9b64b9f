import { useNavigation } from '@react-navigation/native';

import { resetTo } from '../../navigation/navigationRef';
import type { TicketAttempt } from './deskTickets';
import { openChatSession, useSendbirdCreds } from './sendbirdCreds';
import { startConversation } from './startConversation';

/** "Get Help", for any page. */
export function useCustomerSupport() {
  const navigation = useNavigation();
  const { createSendbirdCredentials } = useSendbirdCreds();

  /** Asks what it is about and opens a conversation with somebody who knows the page, and the transaction if there is one. */
  function navigateCustomerSupport(pageLabel: string, transactionNumber = ''): void {
    const attempt: TicketAttempt = { open: false };
    // It comes up while the person writes. If it can't, the submit tries again and tells.
    openChatSession().catch(() => undefined);
    navigation.navigate('ChatSubject', {
      async onSubmit(subject) {
        const wish = { subject, team: 'help-support', pageLabel, transactionNumber } as const;
        const { channel } = await startConversation(wish, attempt, createSendbirdCredentials);
        return () => resetTo({ name: 'Dashboard', params: { screen: 'Messages' } }, { name: 'HelpSupportChatBox', params: { channel, subject } });
      },
    });
  }

  return { navigateCustomerSupport };
}
