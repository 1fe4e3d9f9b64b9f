/*
 * Draws one consultation as a card whose body and button both run the same action from
 * useOpenConsultation. The event's status, its day and what the hook says about the room decide
 * whether there is a button, what it reads and whether it can be pressed. The card is memoized, so
 * it draws again when its event or isToday changes, or when the hook's own state does.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { chatIcon, videoIcon } from '../../../assets/images/images';
import { greys, radii, shadows, space } from '../../../assets/tokens';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { Press } from '../../../components/buttons/Press';
import { useOpenConsultation } from '../../../components/consultations/useOpenConsultation';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { ActivityEvent } from '../../../graphql/ActivityQueries';
import { formatDate } from '../../../utils/dates';
import { EventStatus } from '../../../utils/enumerations';
import { fullName } from '../../../utils/names';

/**
 * Looks for a known word anywhere in the service, whatever its case, and the first in the array
 * wins. A service of "scheduled_video" gives "Video Consultation"; null or an unknown one gives
 * plain "Consultation". The card picks its picture from this label, so anything without "Video" in
 * it gets the chat icon.
 */
const serviceLabel = (service: string | null) => {
  const kind = ['Chat', 'Video', 'Voice'].find((word) => service?.toLowerCase().includes(word.toLowerCase()));
  return kind ? `${kind} Consultation` : 'Consultation';
};

/** A consultation under way. A tap leads to the step that is next. */
export const ActivityItem = memo(function ActivityItem({ event, isToday }: { event: ActivityEvent; isToday: boolean }) {
  const { service, status, startDate, doctor, specialization } = event;
  const { run, busy, isWaitingRoomOpen: isOpen, leadsIntoRoom } = useOpenConsultation(event);
  const label = serviceLabel(service);
  // Either the hook says that the tap leads into a room, or the event is listed for today and its
  // doctor has accepted or started it. An accepted event under "Upcoming appointment" has isToday
  // false, so it gets a button only through leadsIntoRoom.
  const isReady = leadsIntoRoom || (isToday && (status === EventStatus.DOCTOR_ACCEPTED_ONDEMAND || status === EventStatus.STARTED));
  // A reserved event comes first and its button can always be pressed, since paying does not wait
  // for the room. A ready one shows its button even while the room is closed, but disabled. In any
  // other case this is false and no button is drawn.
  const next = status === EventStatus.RESERVED ? { label: 'Pending for payment', isOpen: true } : isReady && { label: 'Enter waiting room', isOpen };

  return (
    <View style={styles.card}>
      <Press onPress={run} disabled={busy !== false} style={styles.facts}>
        <View style={styles.row}>
          <Picture source={label.includes('Video') ? videoIcon : chatIcon} width={20} height={20} />
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
            {label}
          </Text>
        </View>
        <View>
          <Text font="Gilroy-Bold" size="md">
            {fullName(doctor?.firstName, doctor?.lastName)}
          </Text>
          <Text size="xs" color={greys['gray.500']}>
            {specialization?.[0]?.alias}
          </Text>
        </View>
        <View style={styles.row}>
          <View style={styles.pill}>
            <Icon name="calendar" size={14} color={Colors.primary} />
            <Text size="xs">{formatDate(startDate, 'ddd, MMM-D')}</Text>
          </View>
          <View style={styles.pill}>
            <Icon name="clock" size={14} color={Colors.primary} />
            <Text size="xs">{formatDate(startDate, 'h:mm A')}</Text>
          </View>
        </View>
      </Press>
      {next && (
        <View style={styles.next}>
          <ConsultationButton onPress={run} disabled={!next.isOpen}>
            {next.label}
          </ConsultationButton>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  facts: { gap: space(3), padding: space(4), borderRadius: radii.card },
  next: { paddingHorizontal: space(4), paddingBottom: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  pill: { flexDirection: 'row', alignItems: 'center', gap: space(1.5), paddingHorizontal: space(3), paddingVertical: space(1.5), borderRadius: 20, backgroundColor: Colors.bgLightBlue },
});
