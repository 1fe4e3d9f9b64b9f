/*
 * Gathers consultations from two sources, the polled activities and those the patient may go back
 * into, and sorts them into labelled sections. The activities go into useVisited, which drops what
 * they already list, so the two can be joined without doubles. Failures of both sources meet in
 * one error, which is shown only when there is no section to show instead.
 */
import { useIsFocused } from '@react-navigation/native';
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ConsultationDate, PendingIcon } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { ListMessage } from '../../../components/lists/ListMessage';
import { RefreshControl } from '../../../components/lists/RefreshControl';
import { usePull } from '../../../components/lists/usePull';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useOnReturn } from '../../../components/useOnReturn';
import { type ActivityEvent, GET_USER_ACTIVITIES } from '../../../graphql/ActivityQueries';
import { goToConsultation } from '../../../navigation/navigationRef';
import { isGivenUp } from '../../../services/consultations/waiting';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { errorText } from '../../../utils/errorText';
import { ActivityItem } from './ActivityItem';
import { useVisited } from './useVisited';

/**
 * In milliseconds.
 */
const INTERVAL = 3000;

/** The consultations that are due, booked or asked for, as they stand right now. */
export function ActivitiesConsultationContainer() {
  const isFocused = useIsFocused();
  // The policy "all" keeps whatever data came along with an error, so a partial answer still fills
  // the list. An interval of 0 turns polling off while another screen has the focus.
  const { data, loading, error: listFailure, refetch, askAgain } = useFreshQuery(GET_USER_ACTIVITIES, {
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
    pollInterval: isFocused ? INTERVAL : 0,
  });
  // The next poll would be seconds away.
  useOnReturn(() => void askAgain());
  const pull = usePull(refetch);
  const { todaysEvents, upcomingEvents, pendingEvents } = data?.getUserActivities ?? {};
  const visited = useVisited(data);
  // A failure of the list itself comes first. One from useVisited counts only until its first
  // success: after that its known events stay in use, and a later failed try does not disturb the
  // screen.
  const error = listFailure ?? (visited.events ? undefined : visited.failure);
  // Visited events are joined to today's, so they come under the same heading and get isToday as
  // well.
  const due = [...(todaysEvents ?? []), ...(visited.events ?? [])];
  const pending = pendingEvents ?? [];
  // Some are never ended by their doctor.
  const isPast = ({ startDate }: ActivityEvent) => isGivenUp(startDate);
  // A due or pending event falls on exactly one side of isPast: in its own section, or under the
  // earlier ones. A booking still pending but given up therefore leaves "Booking in progress" for
  // "Earlier appointment". Upcoming events are not tested. Empty sections drop out, so a length of
  // 0 means that there is nothing at all to show.
  const sections = [
    { label: "Today's appointment", events: due.filter((event) => !isPast(event)), isToday: true },
    { label: 'Upcoming appointment', events: upcomingEvents ?? [] },
    { label: 'Booking in progress', events: pending.filter((event) => !isPast(event)), picture: PendingIcon, description: 'Waiting for the doctor to accept your booking' },
    { label: 'Earlier appointment', events: [...due, ...pending].filter(isPast) },
  ].filter(({ events }) => events.length > 0);

  // An empty list is not called empty until useVisited has answered or failed. If the activities
  // come back empty after one second, the shimmer stays; when the other question then fails, the
  // message with a retry replaces it.
  if ((loading && !data) || (!visited.events && !error && sections.length === 0)) return <ShimmerLoading type="list" />;
  return (
    <ScrollView contentContainerStyle={styles.content} refreshControl={<RefreshControl {...pull} />}>
      {sections.length === 0 &&
        (error ? (
          <ListMessage
            picture={ConsultationDate}
            title="No active consultations"
            text={`This list could not be loaded, so there may be some. ${errorText(error)}`}
            onRetry={() => refetch().catch(() => undefined)}
          />
        ) : (
          <ListMessage
            picture={ConsultationDate}
            title="No active consultations"
            text="What you book shows here until it is over."
            action={{ label: 'Find a doctor', onPress: goToConsultation }}
          />
        ))}
      {sections.map(({ label, events, isToday = false, picture, description }) => (
        <Fragment key={label}>
          <View style={styles.heading}>
            {picture && <Picture source={picture} width={32} height={32} />}
            <View style={styles.words}>
              <Text role="heading" font="Gilroy-Bold" size="md">
                {label}
              </Text>
              {description && (
                <Text size="xs" color={greys['gray.500']}>
                  {description}
                </Text>
              )}
            </View>
          </View>
          {events.map((event) => (
            <ActivityItem key={event._id} event={event} isToday={isToday} />
          ))}
        </Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: space(3), paddingHorizontal: space(5), paddingBottom: space(8) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space(3), marginTop: space(2) },
  words: { flexShrink: 1 },
});
