/*
 * Shows a loading page while it finds out where a chat's channel address should lead. The search
 * first opens a chat session, then reads the channel and its ticket, and returns a function that
 * does the navigating instead of navigating itself. That function, the handler of a failure and a
 * timeout all go through one gate, which lets the first of them act and ignores the rest.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { veloraCareColored } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { toastFailure } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { useLatest } from '../../../components/useLatest';
import { resetTo } from '../../../navigation/navigationRef';
import { outside } from '../../../platform/outside';
import { AuthService } from '../../../services/AuthService';
import { failureKind } from '../../../services/failure';
import { openChatSession } from '../../../services/support/sendbirdCreds';
import { SendbirdStore } from '../../../services/support/SendbirdStore';
import { SupportFeedbackStore } from '../../../stores/SupportFeedbackStore';
import { isWebAddress } from '../../../utils/addresses';
import { insist } from '../../../utils/flow';
import { isExpired, isToken } from '../../../utils/jwt';
import { chatOf } from './chatOf';

/**
 * In milliseconds, so 36 seconds for the whole search, whatever number of requests it makes.
 */
const PATIENCE = 36_000;

/** Where a push or a link about a chat lands: looks for the conversation and goes on to it. */
export function ChatLanding({ channelUrl }: { channelUrl: string }) {
  const navigation = useNavigation();
  const begin = useLatest();

  /** Gives the way on. */
  async function find(): Promise<() => void> {
    // Has to be read before the session is opened, to tell whether there was a token on arrival.
    const wasUp = SendbirdStore.store.token !== null;
    if (!(await openChatSession())) return leave;
    const connection = SendbirdStore.store.sendbird.connection();
    const channel = await connection.getChannel(channelUrl);
    if (channel.channelType === 'group' && channel.name === 'Group Channel') {
      const address = channel.lastMessage?.file?.url ?? '';
      return () => {
        // The last message's file is opened only if the chat session was already up and the
        // address is a web address. The dashboard follows either way.
        if (wasUp && isWebAddress(address)) void outside.open(address);
        navigation.navigate('Dashboard');
      };
    }
    const ticket = await connection.getTicket(channelUrl);
    // No result means that no screen fits this ticket, and the person leaves without a message.
    // The ticket is put in the feedback store only when there is a chat to go on to.
    const goOn = chatOf(ticket, channel);
    if (!goOn) return leave;
    SupportFeedbackStore.setTicket(ticket);
    return goOn;
  }

  // A missing, malformed or expired access token leads to Splash, a valid one to Dashboard. The
  // navigation is reset, so this loading page is not left behind to return to.
  async function leave() {
    const token = await AuthService.getAccessToken();
    resetTo(token && isToken(token) && !isExpired(token) ? 'Dashboard' : 'Splash');
  }

  function giveUp() {
    toastFailure('network error try again later');
    return leave();
  }

  const land = useEffectEvent(() => {
    // Each begin makes the checks handed out earlier stale, so a new channelUrl also silences the
    // search for the previous one.
    const isWaiting = begin();
    // Whatever comes first ends the wait; a later answer moves nobody.
    const end = (goOn: () => void) => {
      // The watchdog is declared further down, which works because end runs only from a timer or a
      // promise, after that line.
      clearTimeout(watchdog);
      if (isWaiting()) goOn();
      // Starting anew makes isWaiting false from here on. If the timeout fires at 36 seconds and
      // the channel arrives at 40, the second call of end navigates nowhere.
      begin();
    };
    const watchdog = setTimeout(() => end(giveUp), PATIENCE);
    // Whoever taps a message has just taken the phone out: the line may only be coming back.
    insist(find).then(end, (failure) => {
      console.warn('A chat was not found', failure);
      // There may be no such chat, or it is somebody else's.
      end(failureKind(failure) === 'refused' ? leave : giveUp);
    });
    // Keeps the timeout from firing after the page is gone or has moved on to another channel.
    return () => clearTimeout(watchdog);
  });
  // The search depends on the channel alone; as an effect event, land sees the current props
  // without restarting at each render.
  useEffect(() => land(), [channelUrl]);

  return (
    <BaseScreen>
      <View style={styles.page} aria-busy>
        <Picture source={veloraCareColored} width="100%" height={140} />
        <ActivityIndicator size="large" color={Colors.primary} aria-label="Loading" />
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space(6), paddingHorizontal: 50 },
});
