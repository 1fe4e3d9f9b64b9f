/*
 * Shows the date, the doctor and the patient of a consultation as three rows. The event comes from
 * the caller, while the account holder is fetched here to tell whether the patient is the holder
 * or a dependent. Texts pass through one helper that keeps "not loaded" apart from "loaded but
 * empty", and the lines turn the first into a shimmer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { doctor, transactionCalendar } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { MainAvatar } from '../../../components/profile/MainAvatar';
import { Text } from '../../../components/Text';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { formatDate } from '../../../utils/dates';

/** A line that is absent is on its way. */
type RowProps = { picture: ReactNode; title?: string; text?: string; isTextBold?: boolean };

/**
 * Only undefined draws the shimmer. An empty string counts as loaded and draws an empty text, so a
 * field the backend lacks does not shimmer for ever.
 */
const Line = ({ isBold, children }: { isBold: boolean; children?: string }) =>
  children === undefined ? (
    <Shimmer width="60%" style={{ marginVertical: 2 }} />
  ) : (
    <Text font={isBold ? 'Gilroy-Bold' : 'Gilroy-Medium'} color={isBold ? Colors.black : Colors.secondaryBlack}>
      {children}
    </Text>
  );

/**
 * Exactly one of the two lines is bold. By default it is the title; the date row turns this round,
 * since its title is a fixed caption.
 */
const Row = ({ picture, title, text, isTextBold = false }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.picture}>{picture}</View>
    <View style={styles.lines}>
      <Line isBold={!isTextBold}>{title}</Line>
      <Line isBold={isTextBold}>{text}</Line>
    </View>
  </View>
);

/** When, with whom, and for whom. */
export function People({ event }: { event: ConsultationEvent | undefined }) {
  const { data, loading } = useFreshQuery(FETCH_USER_DATA_V2, { errorPolicy: 'all' });
  const { start, requestTo, specialization, requestBy } = event ?? {};
  // Without an event this gives undefined, which the line shows as a shimmer. With one, null or
  // undefined becomes an empty string: a doctor without a name leaves the line blank.
  const told = (text: string | null | undefined) => event && (text ?? '');
  // Before either side has loaded, undefined equals undefined and this is true. It does no harm
  // then, as the texts of the row are still held back.
  const isHolder = requestBy?.id === data?.fetchUserDataV2?._id;
  // A dependent has no account data here, so the name from the event is put into the shape of the
  // query's result, and MainAvatar can take either.
  const patient = isHolder ? data : { fetchUserDataV2: { firstName: requestBy?.name ?? null, documents: null } };
  // The last line waits for the account as well as the event. Without the check on loading, a
  // holder would read "Dependent" until the ids could be compared.
  return (
    <View style={styles.card}>
      <Row picture={<Picture source={transactionCalendar} width={50} height={50} />} title="Consultation on" text={told(formatDate(start, 'MMMM DD, YYYY'))} isTextBold />
      <Row picture={<Picture source={doctor} width={50} height={50} />} title={told(requestTo?.doctorName)} text={told(specialization?.alias)} />
      <Row picture={<MainAvatar user={patient} fontSize="md" circleSize={10} />} title={told(requestBy?.name)} text={loading ? undefined : told(isHolder ? 'Primary' : 'Dependent')} />
    </View>
  );
}

/**
 * The radius of 25 is half the box of 50, so the overflow cuts each picture to a circle.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: space(3), padding: space(4), borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: radii.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  picture: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25, overflow: 'hidden' },
  lines: { flex: 1, gap: 2 },
});
