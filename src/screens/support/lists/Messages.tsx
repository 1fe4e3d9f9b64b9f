/*
 * Shows the support and booking conversations under three tabs, with a way to the concierge in the
 * header. Four ticket lists are kept live at once, so the dots on tabs out of view follow new
 * messages too; the concierge list is read here for its dot alone. The chosen index drives
 * everything below the tabs: which list is shown, how its rows are titled, what a press opens and
 * what an empty list says.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConciergeIcon, customerSupport } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { Avatar } from '../../../components/chat/AgentChatMessage';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useOnReturn } from '../../../components/useOnReturn';
import { useParams } from '../../../navigation/useParams';
import type { ChatChannel, DeskTicket } from '../../../platform/chat/chat';
import { requestOf } from '../../../services/support/bookViaChat';
import { SendbirdStore } from '../../../services/support/SendbirdStore';
import { useConciergeNavigation } from '../../../components/support/useConciergeNavigation';
import { useCustomerSupport } from '../../../services/support/useCustomerSupport';
import { SupportFeedbackStore } from '../../../stores/SupportFeedbackStore';
import { lineSlop } from '../../../utils/hitSlop';
import { ListOfRooms } from './ListOfRooms';
import { UnreadDot } from './UnreadDot';
import { useChatSession } from './useChatSession';
import { unreadOf, useTicketList } from './useTicketList';

/**
 * Passed to navigateCustomerSupport as the page from which help was asked.
 */
const PAGE = 'chat support tab screen';

const supportTitle = ({ agent }: DeskTicket) => `Customer support ${agent ? `- ${agent.name}` : ''}`;
const requestTitle = (ticket: DeskTicket) => requestOf(ticket).title;

/** All chats with people: support, and what coordinators book. */
export function Messages() {
  const navigation = useNavigation();
  const { conciergeNavigate } = useConciergeNavigation();
  const { navigateCustomerSupport } = useCustomerSupport();
  const session = useChatSession();
  // These are hooks, so their number and order must stay the same on every render.
  const [support, diagnostics, homeCare, concierge] = [
    useTicketList('helpSupportTicket'),
    useTicketList('diagnosticsTicket'),
    useTicketList('homeCareTicket'),
    useTicketList('conciergeTicket'),
  ];
  useOnReturn(() => void SendbirdStore.countUnread());

  // The tag ties a tab to the route's param of the same name. Chat support has none, which makes
  // it the tab for a visit without a tag.
  const tabs = [
    { name: 'Chat support', rooms: support },
    { name: 'Diagnostics', rooms: diagnostics, tag: 'diagnostics' },
    { name: 'Home care', rooms: homeCare, tag: 'homecare' },
  ];
  // A new chat lies above the list that holds it.
  const opened = useParams('Messages')?.tag;
  // With no tag in the route, undefined equals the missing tag of the first tab and gives 0;
  // 'homecare' gives 2. The position matters beyond this line, because 0 is taken to mean Chat
  // support further down.
  const [chosen, setChosen] = useState(() => tabs.findIndex(({ tag }) => tag === opened));

  const enterSupport = ({ status }: DeskTicket, channel: ChatChannel) => navigation.navigate('HelpSupportChatBox', { channel, type: status });

  // The ticket is put in SupportFeedbackStore before the chat opens. The chat itself gets what
  // requestOf reads from the ticket, and isCreatingTicket is false because the ticket exists
  // already.
  function enterRequest(ticket: DeskTicket, channel: ChatChannel) {
    SupportFeedbackStore.setTicket(ticket);
    navigation.navigate('BookViaChatBox', { channel, ...requestOf(ticket), isCreatingTicket: false });
  }

  const askForHelp = () => navigateCustomerSupport(PAGE);

  // The key on ListOfRooms gives each tab a fresh instance, so no state held inside it carries
  // over from one tab to the next. The button at the foot needs a session and at least one support
  // chat; with an empty support list the link in the middle of the page does its work, and the two
  // request tabs offer neither.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.head}>
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          Messages
        </Text>
        <Press aria-label="Concierge" onPress={conciergeNavigate} hitSlop={8}>
          <Picture source={ConciergeIcon} width={32} height={32} />
          <UnreadDot count={unreadOf(concierge.data)} />
        </Press>
      </View>
      <ScrollView horizontal role="tablist" showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.tabs}>
        {tabs.map(({ name, rooms }, index) => (
          <Press key={name} role="tab" aria-selected={index === chosen} onPress={() => setChosen(index)} style={[styles.tab, index === chosen && styles.chosen]}>
            <Text font="DIN-Next-LT-Arabic-Bold" size="md" color={index === chosen ? Colors.white : greys['gray.500']}>
              {name}
            </Text>
            <UnreadDot count={unreadOf(rooms.data)} />
          </Press>
        ))}
      </ScrollView>
      <View style={styles.fill}>
        <ListOfRooms
          key={chosen}
          session={session}
          rooms={tabs[chosen].rooms}
          icon={customerSupport}
          titleOf={chosen === 0 ? supportTitle : requestTitle}
          enter={chosen === 0 ? enterSupport : enterRequest}
          whenEmpty={<Nothing service={tabs[chosen].name} askForHelp={chosen === 0 ? askForHelp : undefined} />}
        />
      </View>
      {chosen === 0 && session.isUp && Boolean(support.data?.length) && (
        <PageFoot>
          <NextButton title="Start new conversation" onPress={askForHelp} />
        </PageFoot>
      )}
    </BaseScreen>
  );
}

/**
 * The keys must match the names of the tabs to the letter. The type accepts any string, so a
 * renamed tab would compile and read "our undefined here".
 */
const whom: Record<string, string> = {
  'Chat support': 'support specialist',
  Diagnostics: 'diagnostics coordinator',
  'Home care': 'home care coordinator',
};

/**
 * Without askForHelp the link is left out, as on the tabs where a chat can't be started from this
 * page.
 */
function Nothing({ service, askForHelp }: { service: string; askForHelp?: () => void }) {
  return (
    <View style={styles.nothing}>
      <Avatar icon={customerSupport} size={80} />
      <Text font="Gilroy-Bold" color={Colors.secondaryBlack} align="center">
        Find your chat with our {whom[service]} here!
      </Text>
      {askForHelp && (
        <Press onPress={askForHelp} hitSlop={lineSlop}>
          <Text font="Gilroy-Bold" color={Colors.primary}>
            Help Support
          </Text>
        </Press>
      )}
    </View>
  );
}

/**
 * The strip must not grow: a ScrollView takes up free height by default and would share the page
 * with the list below it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(4), paddingVertical: space(3) },
  strip: { flexGrow: 0 },
  tabs: { gap: 6, paddingHorizontal: space(4), paddingVertical: space(2) },
  tab: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 11, borderRadius: 22, backgroundColor: Colors.lightGray },
  chosen: { backgroundColor: Colors.black },
  nothing: { flex: 1, alignItems: 'center', justifyContent: 'center', alignSelf: 'center', gap: space(2), width: '70%' },
});
