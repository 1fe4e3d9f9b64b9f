/*
 * Loads the user's consultation events through useWholeList, drops the unsettled ones, sorts the
 * rest and hands them to ListState, which draws a DoctorHistoryItem for each. The loading, isShort
 * and error states and the refetch function pass from the query to the list unchanged.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { ConsultationDate } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ListMessage } from '../../../components/lists/ListMessage';
import { ListState } from '../../../components/lists/ListState';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { useWholeList } from '../../../services/live/useWholeList';
import { EventStatus } from '../../../utils/enumerations';
import { GET_USER_CONSULTS_EVENTS } from '../graphql/HistoryQueries';
import { DoctorHistoryItem } from './DoctorHistoryItem';

/**
 * Typed to admit null so that includes() accepts a null status; such an event matches neither
 * entry and stays in the list.
 */
const unsettled: (string | null)[] = [EventStatus.PENDING, EventStatus.RESERVED];

/** The person's consultations, the last one first. Those that are still being booked are no history. */
export function TransactionHistoryContainer({ sort = 'asc' }: { sort?: 'asc' | 'desc' }) {
  const { docs, loading, isShort, error, refetch } = useWholeList(GET_USER_CONSULTS_EVENTS, {
    variables: { dateSort: sort },
    page: ({ getUserConsultsEvents }) => getUserConsultsEvents,
    first: 1,
  });
  // filter() makes a new array, so sort() leaves docs untouched. endDate is compared as text with
  // the sides swapped: '2024-03-02' comes before '2024-02-28', and an event without an endDate
  // counts as '' and goes last. The sort prop reaches the backend as dateSort and does not decide
  // this order.
  const events = useMemo(
    () => docs?.filter(({ status }) => !unsettled.includes(status)).sort((one, other) => (other.endDate ?? '').localeCompare(one.endDate ?? '')),
    [docs],
  );

  return (
    <ListState
      data={events}
      keyOf={({ _id }) => _id}
      renderItem={(event) => <DoctorHistoryItem event={event} />}
      loading={loading}
      isShort={isShort}
      error={error}
      refresh={refetch}
      whileLoading={<ShimmerLoading type="list" />}
      whenEmpty={<ListMessage picture={ConsultationDate} title="No past consultations" text="Your consultations show here once they are over." />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: space(5), paddingBottom: space(5) } });
