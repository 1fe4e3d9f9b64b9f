/*
 * Offers three buttons, one to the concierge and two to the outside chat, while it listens for the
 * end of the consultation named in the route. Opening the chat first reads the event, because the
 * id of whoever requested the consultation is what `show` is given. The end can come in two ways:
 * by the header button, or by a signal that the consultation is done.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { useConciergeNavigation } from '../../../components/support/useConciergeNavigation';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { useRoom } from '../../../navigation/rooms';
import { useParams } from '../../../navigation/useParams';
import { readEvent } from '../../../services/consultations/standing';
import { useEvents } from '../../../services/live/useEvents';
import { EventStatus } from '../../../utils/enumerations';
import { SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS } from '../graphql/ConsultationSession';
import { useFreshchat } from '../useFreshchat';
import { endConsultation } from '../useSessionEnd';

/** To try the outside chat service with a consultation at hand. Nothing leads here. */
export function VideoChat() {
  const navigation = useNavigation();
  const { eventId } = useParams('VideoChat');
  const { conciergeNavigate } = useConciergeNavigation();
  const { show } = useFreshchat();
  // The event is read at the press, not on mount. If it, or its requester, is absent, `show` still
  // runs, with an empty id.
  useRoom({ eventId });
  // Without tags no conversation opens: it only tells the service who the patient is.
  const open = useAction(async () => show((await readEvent(eventId))?.requestBy?.id ?? ''));

  // Only COMPLETED ends the consultation here; another status, or a signal without a payload,
  // passes without effect.
  useEvents(SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS, { eventId }, ({ consultationEventDone }) => {
    if (consultationEventDone?.status === EventStatus.COMPLETED) endConsultation(eventId, EventStatus.COMPLETED);
  });

  // The header button goes straight to `ConsultSuccess`, whereas the signal above goes through
  // `endConsultation`.
  return (
    <BaseScreen>
      <View style={styles.header}>
        <HeaderButton label="End call" onPress={() => navigation.navigate('ConsultSuccess', { eventId })}>
          <Icon name="callEnd" color={Colors.red} />
        </HeaderButton>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          Fresh chat
        </Text>
      </View>
      <View style={styles.ways}>
        <TouchButton title="Concierge" onPress={conciergeNavigate} />
        <TouchButton title="Open Freshchat" onPress={open.run} />
        <TouchButton title="Other topic" onPress={open.run} />
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(4), minHeight: 56, paddingHorizontal: space(5) },
  ways: { gap: space(3), padding: space(5) },
});
