/*
 * Draws the bordered card of a booking from three fields of the event: the booked time beside a
 * calendar picture, then the doctor, then the patient. The doctor's part needs an id and is left
 * out without one, while the patient's part is rendered in either case and gets requestBy as it
 * is. Nothing is fetched or kept here, so a refreshed event simply renders anew.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConsultationDate } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { BookedTime } from '../../../components/consultations/BookedTime';
import { DoctorContainer } from '../../../components/consultations/DoctorContainer';
import { UserContainer } from '../../../components/consultations/UserContainer';
import { Picture } from '../../../components/Picture';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';

/** When, with whom, and for whom. */
export const BookingCard = ({ start, requestTo, requestBy }: Pick<ConsultationEvent, 'start' | 'requestTo' | 'requestBy'>) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Picture source={ConsultationDate} width={39} height={39} />
      <BookedTime start={start} />
    </View>
    {requestTo?.id && <DoctorContainer id={requestTo.id} noWrapper />}
    <UserContainer patient={requestBy} />
  </View>
);

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: space(4), padding: space(4), borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: radii.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
});
