import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Text } from '../../../components/Text';
import type { MedicalRecord } from '../../../graphql/medicalRecordQueries';
import { formatDate } from '../../../utils/dates';
import { doctorOf, wordsOf } from '../../../utils/medicalRecords';

type Props = {
  /** What the list called the record. */
  title?: string;
  record: MedicalRecord | null | undefined;
  /** Where nobody wrote down what it is about. */
  otherwise: string;
};

/** What the record is about, in the words that people look for it by; when, and which doctor wrote it. */
export function RecordHeader({ title, record, otherwise }: Props) {
  const goBack = useGoBack();
  return (
    <View style={styles.row}>
      <HeaderButton label="Go back" onPress={goBack}>
        <Icon name="back_arrow" size={24} />
      </HeaderButton>
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size="md" numberOfLines={8}>
          {title || wordsOf(record, 'chief_complaint') || otherwise}
        </Text>
        {record && (
          <Text size="xs" color={Colors.secondaryBlack} numberOfLines={2}>
            {[formatDate(record.context?.startTime, 'MMM D, YYYY'), doctorOf(record)].filter(Boolean).join(' · ')}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(3), paddingHorizontal: space(5), paddingTop: 11, paddingBottom: space(1) },
  texts: { flex: 1, gap: 2 },
});
