import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConsultationDate } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { DoctorContainer } from '../../../components/consultations/DoctorContainer';
import { UserContainer } from '../../../components/consultations/UserContainer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { formatDate, inManila, isAbroad } from '../../../utils/dates';

/** When, with whom, and for whom. */
export const BookingCard = ({ start, requestTo }: Pick<ConsultationEvent, 'start' | 'requestTo'>) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Picture source={ConsultationDate} width={39} height={39} />
      <View style={styles.texts}>
        <Text color={Colors.secondaryBlack}>Consultation on</Text>
        <Text font="Gilroy-Bold">{formatDate(start, 'dddd MMM DD, YYYY | h:mm A')}</Text>
        {isAbroad(start) && <Text size="xs" color={Colors.secondaryBlack}>{`${inManila(start).format('ddd h:mm A')} in the Philippines`}</Text>}
      </View>
    </View>
    {requestTo?.id && <DoctorContainer id={requestTo.id} noWrapper />}
    <UserContainer />
  </View>
);

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: space(4), padding: space(4), borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: radii.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1 },
});
