import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { doctor, transactionCalendar } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { MainAvatar } from '../../../components/profile/MainAvatar';
import { Text } from '../../../components/Text';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { formatDate } from '../../../utils/dates';

type RowProps = { picture: ReactNode; title: string; text: string; isTextBold?: boolean };

const Row = ({ picture, title, text, isTextBold = false }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.picture}>{picture}</View>
    <View style={styles.lines}>
      <Text font={isTextBold ? 'Gilroy-Medium' : 'Gilroy-Bold'} color={isTextBold ? Colors.secondaryBlack : Colors.black}>
        {title}
      </Text>
      <Text font={isTextBold ? 'Gilroy-Bold' : 'Gilroy-Medium'} color={isTextBold ? Colors.black : Colors.secondaryBlack}>
        {text}
      </Text>
    </View>
  </View>
);

/** When, with whom, and for whom. */
export function People({ event }: { event: ConsultationEvent | undefined }) {
  const { data } = useFreshQuery(FETCH_USER_DATA_V2, { errorPolicy: 'all' });
  const isOwn = Boolean(event) && event?.requestBy?.id === data?.fetchUserDataV2?._id;
  return (
    <View style={styles.card}>
      <Row picture={<Picture source={transactionCalendar} width={50} height={50} />} title="Consultation on" text={formatDate(event?.start, 'MMMM DD, YYYY')} isTextBold />
      <Row picture={<Picture source={doctor} width={50} height={50} />} title={event?.requestTo?.doctorName ?? ''} text={event?.specialization?.alias ?? ''} />
      <Row picture={<MainAvatar user={data} fontSize="md" circleSize={10} />} title={event?.requestBy?.name ?? ''} text={isOwn ? 'Primary' : 'Dependent'} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: space(3), padding: space(4), borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: radii.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  picture: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25, overflow: 'hidden' },
  lines: { flex: 1, gap: 2 },
});
