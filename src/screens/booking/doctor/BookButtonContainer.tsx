/*
 * Loads a doctor, works out the services on offer from that and the doctor's live status, and
 * sends the chosen one on to the right screen. A booking goes to the schedule first, a
 * consultation on demand straight to the complaint form. While the query runs a shimmer stands in
 * the place of the button, and after a failure a button to try again.
 */
import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TouchButton } from '../../../components/buttons/TouchButton';
import { useDoctorStatus } from '../../../components/doctors/useDoctorStatus';
import { Shimmer } from '../../../components/lists/Shimmer';
import { type DoctorProfile, GET_DOCTOR } from '../../../graphql/DoctorQueries';
import { showAlert } from '../../../platform/alert';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { Reservation } from '../../../services/consultations/reservation';
import { EventService } from '../../../utils/enumerations';
import { BookButton } from './BookButton';
import { type DoctorService, offeredServices } from './offers';

type Props = { id: string; specializationId?: string; institutionId?: string; specializations: DoctorProfile['specializations'] };

/**
 * Tells three cases apart: a pair is logged and gone on with, null is gone on with but not logged,
 * and a type that isn't listed can't be chosen yet. A new service on demand needs an entry here,
 * even if only null.
 */
const onDemand: Partial<Record<string, [event: string, definition: string] | null>> = {
  [EventService.ON_DEMAND_VIDEO_SPECIALIST]: ['consultation_video_select', 'clicked on doctor video service'],
  [EventService.ON_DEMAND_CHAT]: ['consultation_chat_select', 'clicked on doctor chat service'],
  [EventService.ON_DEMAND_CHAT_SPECIALIST]: null,
};

/** The bar at the foot of a doctor's profile, where every consultation with this doctor begins. */
export function BookButtonContainer({ id, specializationId, institutionId, specializations }: Props) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // What can be booked is only shown as the backend has just told it.
  const { data, loading, error, refetch } = useQuery(GET_DOCTOR, {
    variables: { id },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
    notifyOnNetworkStatusChange: true,
  });
  // The status hook stands in the argument list but runs on every render, as hooks must. Before
  // the doctor has loaded, the services are passed as null.
  const services = offeredServices(data?.doctor?.services ?? null, useDoctorStatus(id));

  function choose(service: DoctorService) {
    const { type } = service;
    if (type === EventService.SCHEDULED_VIDEO) {
      // Runs only on the way to a booking, and before the schedule opens; the services on demand
      // go on without it.
      Reservation.cleanUp();
      logEventWithUserDetails('consultation_video_select', 'clicked on doctor scheduled video service');
      navigation.navigate('Schedule', { doctorId: id, service, specializationId, institutionId, specializations });
      return;
    }
    const event = onDemand[type ?? ''];
    // Compared with undefined and not just tested for truth, because null means a known service
    // without an event to log.
    if (event === undefined) return showAlert({ title: 'Feature coming soon' });
    if (event) logEventWithUserDetails(...event);
    navigation.navigate('ChiefComplaint', { doctorId: id, service, specializationId, specializations });
  }

  // With cache-and-network, loading is true while the request runs even if the cache has an
  // answer, so services from the cache aren't offered meanwhile. A retry shows the shimmer as
  // well, thanks to notifyOnNetworkStatusChange. Since errorPolicy 'all' can give data along with
  // an error, the error is tested first. The catch on refetch only keeps the rejection from going
  // unhandled.
  return (
    <LinearGradient colors={whitening} locations={[0, 0.2, 0.4, 1]} style={[styles.bar, { paddingBottom: bottom }]}>
      <View style={styles.row}>
        {loading ? (
          <Shimmer height={45} radius={40} />
        ) : error || !data?.doctor ? (
          <TouchButton title="Couldn’t load the services. Try again" onPress={() => void refetch().catch(() => undefined)} />
        ) : (
          <BookButton services={services} onServiceSelect={choose} label="Book a consultation" />
        )}
      </View>
    </LinearGradient>
  );
}

/**
 * One colour for each entry in locations above: clear at the top edge, almost white at 40 percent
 * of the height and solid at the bottom, so the page fades out beneath the bar.
 */
const whitening = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.3)', 'rgba(255,255,255,0.9)', '#FFFFFF'] as const;

/**
 * The bar lies over the page and takes no room in its layout, so what scrolls beneath needs space
 * of its own at the end. The row's minimum height of 65 holds the 45 high button and keeps the bar
 * from jumping when the shimmer gives way to it.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 20 },
  row: { minHeight: 65, justifyContent: 'center', marginTop: 10, paddingHorizontal: 15 },
});
