/*
 * Lets a person pick a day and a time, and hands the moment on to the complaint step. The query's
 * answer goes through withOwn, and that one result feeds the next free time, the day strip and the
 * check on the Continue button. The choice is kept as two texts by the Philippine clock, which
 * startOf joins into a moment. While a reservation is held, going back or picking another time
 * asks first, and takes effect only when useCancelReservation reports back.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { Container } from '../../../components/layout/Container';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { useParams } from '../../../navigation/useParams';
import { Reservation } from '../../../services/consultations/reservation';
import { inManila, isAbroad, isSameMoment } from '../../../utils/dates';
import { EventService } from '../../../utils/enumerations';
import { asWritten } from '../../../utils/money';
import { useKeptEntries } from '../complaint/useEntries';
import { PriceFoot } from '../parts/PriceFoot';
import { CancelOnDemandReservationModal } from '../reservation/CancelOnDemandReservationModal';
import { useCancelReservation } from '../reservation/useCancelReservation';
import { today } from './chipTexts';
import { DoctorScheduleContainer } from './DoctorScheduleContainer';
import { DATE, slotsOn, withOwn } from './freeTimes';
import { NextFreeTime } from './NextFreeTime';
import { useSchedule } from './useSchedule';

/**
 * Used when another time was picked; on leaving, the modal falls back to its own question.
 */
const CHANGES_TIME = 'Changing time will cancel your previous reservation. Are you sure you want to cancel your previous reservation?';

/** A slot's start: what the doctor's clock shows. */
const startOf = (date: string, time: string) => `${date}T${time}:00+08:00`;

/** When to see a doctor by video. */
export function Schedule() {
  useScreen();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const { service, doctorId, specializationId, institutionId, specializations } = useParams('Schedule');
  useKeptEntries(doctorId);
  // ownTimes can name several doctors, so the starts are filtered by doctorId before they are used
  // below.
  const { held, ownTimes } = useSnapshot(Reservation.store);
  const { schedule: told, ...request } = useSchedule({ doctorId, specializationId });
  // A slot that reads as taken because this person reserved it becomes available again. Without
  // this they could not go on with the time they hold.
  const times = withOwn(told, ownTimes.filter((one) => one.doctorId === doctorId).map(({ start }) => start));
  // If today is not on offer, no chip is marked and no times show until a day is picked.
  const [date, setDate] = useState(today);
  const [time, setTime] = useState<string>();

  // Earlier reservations are being looked at as this screen opens: one's own times read as taken until then, and a later one as the next.
  const [isCleaned, setIsCleaned] = useState(false);
  // As an effect event it uses the latest request without making the effect below run again. A
  // failed refetch is swallowed, so isCleaned turns true all the same and the next free time
  // doesn't load for ever.
  const settle = useEffectEvent(async (isFreer: boolean) => {
    if (isFreer) await request.refetch().catch(() => undefined);
    setIsCleaned(true);
  });
  useEffect(() => void Reservation.cleaned().then(settle), []);

  function take(start: string) {
    // Both parts are cut from the Manila moment: 2026-02-27T01:00:00Z gives 2026-02-27 and 09:00.
    // Read by the phone's zone, they could name another day or hour than the chips do.
    setDate(inManila(start).format(DATE));
    setTime(inManila(start).format('HH:mm'));
  }

  /** Leaving, or another start: whoever gives up a reserved time for it must not go on with the old one. */
  const { asked, ask, modal } = useCancelReservation((wanted: 'leave' | { start: string }) => {
    if (wanted === 'leave') return goBack();
    take(wanted.start);
    // The reservation that was let go may have freed a slot. The old times stand until the answer
    // comes, and also if it fails.
    void request.refetch().catch(() => undefined);
  });
  // The time outlives a change of day and is looked up again on the new one. If 09:30 was picked
  // and the new day has no such slot, this is undefined and Continue stays disabled.
  const slot = Object.values(slotsOn(date, times)).flat().find((one) => one.time === time);
  const { loading } = request;
  // Starts are compared as moments, since 01:00Z and 09:00+08:00 are the same slot written
  // differently. The event must match too, as ownTimes may list more than the held reservation.
  const isHeld = (start: string) => ownTimes.some(({ eventId, ...own }) => eventId === held?.eventId && isSameMoment(own.start, start));
  // Picking the held time again asks nothing, for nothing would be lost.
  const choose = (start: string) => (held && !isHeld(start) ? ask({ start }) : take(start));

  // Shared by the header and the back guard, so that neither way out skips the question.
  const leave = () => (held ? ask('leave') : goBack());
  useBackGuard(leave);

  function goOn() {
    // Philippine time, written by the phone's own clock: the same moment. What is reserved already gives way once the new one is described.
    const schedule = dayjs(startOf(date, time ?? '')).format();
    // Continue is disabled until the picked time is an available slot, so the empty fallback for
    // the time doesn't end up here. 09:30 in Manila is sent as 10:30+09:00 by a phone in Tokyo.
    navigation.navigate('ChiefComplaint', { schedule, service, doctorId, specializationId, institutionId, specializations });
  }

  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Select schedule" progress={35} customFunction={leave} />
      <Container>
        <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.question}>
          When do you want to schedule your appointment?
        </Text>
        <Text color={greys['gray.500']} style={styles.about}>
          Please select from the available date and time
        </Text>
        {isAbroad() && (
          <Text font="Gilroy-Bold" color={Colors.primary} style={styles.about}>
            All times are Philippine time.
          </Text>
        )}
        <NextFreeTime schedule={times} loading={loading || !isCleaned} onPress={choose} />
        <DoctorScheduleContainer
          {...request}
          schedule={times}
          loading={loading}
          date={date}
          onDate={setDate}
          time={time}
          onTime={(chosen) => choose(startOf(date, chosen))}
        />
      </Container>
      <PriceFoot price={asWritten('₱', service.price)} about={service.type === EventService.SCHEDULED_VIDEO ? 'Consult later' : service.alias}>
        <ConsultationButton onPress={goOn} disabled={!slot?.available}>
          Continue
        </ConsultationButton>
      </PriceFoot>
      <CancelOnDemandReservationModal {...modal} customMessage={asked && asked !== 'leave' ? CHANGES_TIME : undefined} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: space(4) },
  about: { marginVertical: space(1) },
});
