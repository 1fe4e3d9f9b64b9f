/*
 * Lists the person's concierge conversations and starts new ones. The session and the tickets come
 * from two hooks, and ListOfRooms settles which of loading, error, empty or rows is shown.
 * Pressing a row opens its chat directly, while a new conversation goes through ChatSubject first,
 * which calls back with the text.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConciergeIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import type { TicketAttempt } from '../../../services/support/deskTickets';
import { useSendbirdCreds } from '../../../services/support/sendbirdCreds';
import { startConversation } from '../../../services/support/startConversation';
import { ListOfRooms } from './ListOfRooms';
import { useChatSession } from './useChatSession';
import { useTicketList } from './useTicketList';

/** The concierge's home: the conversations so far, and a new one. */
export function ConcierceScreen() {
  const navigation = useNavigation();
  const session = useChatSession();
  const rooms = useTicketList('conciergeTicket');
  const { createSendbirdCredentials } = useSendbirdCreds();

  function startNew() {
    // Made once per press of the button, outside onSubmit, so a second submit after a failure
    // hands startConversation the same object. Made inside, each try would begin with a fresh one.
    const attempt: TicketAttempt = { open: false };
    navigation.navigate('ChatSubject', {
      async onSubmit(subject) {
        const wish = { subject, team: 'concierge', pageLabel: 'concierge-page', transactionNumber: '' } as const;
        const { channel } = await startConversation(wish, attempt, createSendbirdCredentials);
        // Returned rather than called, so ChatSubject's action decides when to move on. The routes
        // named here leave ChatSubject out and put the chat above the concierge list.
        return () => resetTo('Dashboard', 'ConcierceScreen', { name: 'ConciergeChatBox', params: { channel, subject } });
      },
    });
  }

  // The button stands outside ListOfRooms, so a new conversation can be started while the list is
  // loading, has failed or is empty.
  return (
    <BaseScreen>
      <CommonHeader title="Concierge" nextLine />
      <View style={styles.fill}>
        <ListOfRooms
          session={session}
          rooms={rooms}
          icon={ConciergeIcon}
          titleOf={({ title }) => title}
          whenEmpty={<EmptyThreads />}
          enter={({ status }, channel) => navigation.navigate('ConciergeChatBox', { channel, type: status })}
        />
      </View>
      <PageFoot>
        <NextButton title="Start new conversation" onPress={startNew} />
      </PageFoot>
    </BaseScreen>
  );
}

function EmptyThreads() {
  return (
    <View style={styles.empty}>
      <Picture source={ConciergeIcon} width={80} height={80} label="concierge icon" />
      <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
        Talk to our Concierge
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        Our Concierge team can help answer your inquiries and booking concerns. Talk to them today!
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(3), paddingHorizontal: space(8) },
});
