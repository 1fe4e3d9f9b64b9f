/*
 * Puts a bar with the ways to end the call, chat and reload above the meeting's page, and ties the
 * call to its consultation. The route gives the room's address and perhaps chat credentials; the
 * consultation and the profile are queried here, and `Room` waits for both to settle before it
 * fixes its address. The hooks for entering and ending share `eventId`, and the end is judged from
 * the `stage` that the consultation query yields. Reload goes through the ref into `Room`.
 */
import { useNavigation } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Icon } from '../../../components/Icon';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { useRoom } from '../../../navigation/rooms';
import { useParams } from '../../../navigation/useParams';
import { call } from '../../../platform/call';
import { readChat } from '../../../services/consultations/room';
import { roomVisits } from '../../../services/consultations/roomVisits';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { useConsultation } from '../useConsultation';
import { endConsultation, usePatientEnteredRoom, useSessionEnd } from '../useSessionEnd';
import { Room, type RoomHandle } from './Room';

/** Signals tell of the end; this only makes up for one that got lost. */
const INTERVAL = 15_000;

/** A video consultation: the meeting's page, and a thin bar over it. */
export function VideoCall() {
  const navigation = useNavigation();
  const { roomUrl, eventId, sendBirdCredentials: chat } = useParams('VideoCall');
  const { event, stage, error, isMissing } = useConsultation(eventId, INTERVAL, 'cache-and-network');
  const profile = useFreshQuery(FETCH_USER_DATA_V2, { errorPolicy: 'all' });
  const { nickname, firstName } = profile.data?.fetchUserDataV2 ?? {};
  const page = useRef<RoomHandle>(null);
  const { top } = useSafeAreaInsets();

  // The route's channel wins; the event's own address serves a call that was opened without
  // credentials, once the event is there.
  const chatUrl = chat?.channelUrl ?? event?.conferenceData?.chatUrl;
  // Whoever is on duty has no button for it, yet may write.
  const openChat = useAction(async () => {
    // Credentials from the route are used as they are, otherwise they are read for the event. With
    // neither at hand `found` is empty and no navigation follows. `fromWhereby` makes the chat
    // screen let the patient go back to the call.
    const found = chat ?? (event && (await readChat(event, chatUrl)));
    return () => found && navigation.navigate('GroupChannel', { ...found, fromWhereby: true });
  });
  useRoom({ eventId, chats: [chatUrl], openChat: openChat.run });
  call.useScreenOn();
  usePatientEnteredRoom(eventId);
  useSessionEnd(eventId, stage, event?.service);
  // Only the bar leads out.
  useBackGuard(() => true);

  // The bar's height includes its padding: a top inset of 47 makes it 97 high and leaves 50 for
  // the buttons. `isReady` also accepts an error or a missing event, so a failed lookup doesn't
  // keep the patient at the spinner. An empty nickname gives way to the first name.
  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <StatusBar style="light" />
      <View style={[styles.bar, { paddingTop: top, height: top + 50 }]}>
        <HeaderButton label="End call" onPress={() => endConsultation(eventId, event?.status ?? undefined)}>
          <Icon name="callEnd" color={Colors.red} />
        </HeaderButton>
        <Text role="heading" font="Gilroy-Bold" size="md" color={Colors.white} align="center" style={styles.title}>
          Video call
        </Text>
        {chat && (
          <HeaderButton label="Chat" onPress={openChat.run}>
            <Icon name="videoChat" color={Colors.white} />
          </HeaderButton>
        )}
        <HeaderButton label="Reload" onPress={() => page.current?.reload()}>
          <Icon name="spinner" color={Colors.white} />
        </HeaderButton>
      </View>
      <Room
        ref={page}
        isReady={!profile.loading && (event !== undefined || error !== undefined || isMissing)}
        roomUrl={roomUrl}
        name={nickname || firstName}
        service={event?.service}
        onOpen={() => roomVisits.add(eventId)}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.standardBlack },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space(6), paddingHorizontal: space(5) },
  title: { flex: 1 },
});
