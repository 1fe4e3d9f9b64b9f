/*
 * Takes the composer's place under a closed conversation and offers to reopen it. A tap opens a
 * question, and Yes runs the action, which asks the chat connection to reopen the ticket. The
 * ticket that comes back goes to the parent through setTicketInfo; in DeskChat that sets the
 * status, and any status but CLOSED replaces this foot with the composer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import type { DeskTicket } from '../../../platform/chat/chat';
import { getTicketByChannel } from '../../../services/support/deskTickets';
import { SendbirdStore } from '../../../services/support/SendbirdStore';

/**
 * Resolves with a ticket that is open, or rejects. The await inside the try is needed: with a bare
 * return the rejection would pass by the catch, and the second look at the ticket would never
 * happen.
 */
async function reopen(channelUrl: string): Promise<DeskTicket> {
  try {
    return await SendbirdStore.store.sendbird.connection().reopenTicket(channelUrl);
  } catch (failure) {
    // It may be open all the same: the answer got lost, or an agent was faster.
    const ticket = await getTicketByChannel(channelUrl);
    // Still closed means the reopening did fail, so the first error goes on to the caller. Should
    // the lookup itself fail, its own error is thrown instead.
    if (ticket.status === 'CLOSED') throw failure;
    return ticket;
  }
}

type Props = { channelUrl: string; setTicketInfo: (ticket: DeskTicket) => void };

/** In the composer's place once the agents have closed the conversation. */
export function DisableChatFooter({ channelUrl, setTicketInfo }: Props) {
  const [asking, setAsking] = useState(false);
  const { run, busy } = useAction(
    async () => {
      // The question goes away before the wait begins, which leaves the button's loading state in
      // view. The parent hears of a ticket only after success.
      setAsking(false);
      setTicketInfo(await reopen(channelUrl));
    },
    { onFailure: () => showAlert({ title: 'Failed to Reopen Ticket' }) },
  );

  return (
    <PageFoot line>
      <TouchButton title="Reopen Conversation" onPress={() => setAsking(true)} loading={busy} bg={Colors.textWarningBox} fontColor={Colors.textWarning} />
      <CenterModal
        show={asking}
        setShow={setAsking}
        backdropClose={false}
        content={
          <View style={styles.question}>
            <Text font="Gilroy-Bold" size="md" align="center">
              Are you sure you want to reopen this conversation?
            </Text>
            <ActionButtons
              sideBySide
              actions={[
                { label: 'No', onPress: () => setAsking(false), plain: true },
                { label: 'Yes', onPress: run },
              ]}
            />
          </View>
        }
      />
    </PageFoot>
  );
}

const styles = StyleSheet.create({ question: { gap: space(5), padding: space(3) } });
