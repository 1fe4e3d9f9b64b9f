/*
 * Shows a schedule in one of four states: a loader, a failure, a message that there are no dates,
 * or the strip of days with the chosen day's times below. It neither fetches nor keeps the choice:
 * the query's result, the date and the time come in as props, and presses go out through onDate
 * and onTime. It also traces how long the schedule takes to arrive.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { afternoonIcon, ConsultationDate, eveningIcon, morningIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { PerformanceTraces } from '../../../services/PerformanceTraces';
import { DATE_CHIP, DateSelector } from './DateSelector';
import { datesOnOffer, type Period, slotsOn } from './freeTimes';
import { TIME_CHIP, TimeSelector } from './TimeSelector';
import type { useSchedule } from './useSchedule';

/**
 * The order here is the order on the page. A period without slots on the chosen day gets no
 * heading.
 */
const periods: [period: Period, title: string, picture: number][] = [
  ['morning', 'Morning', morningIcon],
  ['afternoon', 'Afternoon', afternoonIcon],
  ['evening', 'Evening', eveningIcon],
];

type Props = ReturnType<typeof useSchedule> & {
  /**
   * "YYYY-MM-DD", matched as text against the days on offer.
   */
  date: string;
  onDate: (date: string) => void;
  /**
   * "HH:mm" by the doctor's clock, without a date: the same hour stays marked when another day is
   * picked.
   */
  time?: string;
  onTime: (time: string) => void;
};

/** The days and times to choose from. */
export function DoctorScheduleContainer({ schedule, loading, error, refetch, date, onDate, time, onTime }: Props) {
  const isRead = !loading && Boolean(schedule);
  // Stands before the effect that stops the trace, because effects run in order: a schedule that
  // is there at once still calls start first.
  useEffect(() => void PerformanceTraces.startTrace('ScheduleLoading'), []);
  // Depends on isRead, not on the schedule itself, so the new object that a refetch brings doesn't
  // stop the trace a second time.
  useEffect(() => {
    if (isRead) void PerformanceTraces.stopTrace('ScheduleLoading');
  }, [isRead]);

  if (loading) return <ScheduleLoader />;
  // An error can come together with a schedule, for instance after a failed refetch. The times
  // then stay on the page, and the failure shows only when there is nothing else.
  if (!schedule && error) return <ListFailure error={error} refresh={refetch} />;
  const dates = datesOnOffer(schedule);
  if (!dates.length) return <ListMessage picture={ConsultationDate} title="No Date available" />;
  const slots = slotsOn(date, schedule);
  return (
    <View style={styles.area}>
      <DateSelector data={dates} value={date} onChange={onDate} />
      {periods.map(
        ([period, title, picture]) =>
          slots[period].length > 0 && (
            <Section key={period} title={title} picture={picture}>
              <TimeSelector data={slots[period]} value={time} onChange={onTime} />
            </Section>
          ),
      )}
    </View>
  );
}

function Section({ title, picture, children }: { title: string; picture: number; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <Picture source={picture} width={24} height={24} />
        <Text role="heading" font="Gilroy-Bold" size="md">
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * Takes its sizes from the real chips, so a change to DATE_CHIP or TIME_CHIP carries over to it.
 */
function ScheduleLoader() {
  const three = [0, 1, 2];
  return (
    <View role="progressbar" aria-label="Loading" style={styles.area}>
      <View style={styles.strip}>
        {[...three, 3].map((chip) => (
          <Shimmer key={chip} {...DATE_CHIP} radius={12} />
        ))}
      </View>
      <Shimmer width={120} height={24} />
      {three.map((row) => (
        <View key={row} style={styles.strip}>
          {three.map((chip) => (
            <Shimmer key={chip} width="31.5%" height={TIME_CHIP} radius={100} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: space(5), marginTop: space(4) },
  section: { gap: space(2) },
  title: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  strip: { flexDirection: 'row', gap: 8, overflow: 'hidden' },
});
