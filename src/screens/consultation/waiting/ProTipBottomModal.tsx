/*
 * Shows a sheet with advice on when to call, one day at a time. The tips for all days come with
 * one query, and choosing a day only picks another entry from that list, without a new request.
 * Whether the sheet is open belongs to the parent, which passes the flag and its setter on to
 * FlagSheet through this component.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { calendarIcon, timeIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { Select } from '../../../components/inputs/Select';
import { ListFailure } from '../../../components/lists/ListFailure';
import { FlagSheet } from '../../../components/overlays/FlagSheet';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { GET_CONSULTATION_PRO_TIPS } from '../../../graphql/ConsultationQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

/**
 * The parent owns the flag. The sheet gets setShowModal too, so that closing it can be told back.
 */
type Props = { showModal: boolean; setShowModal: (show: boolean) => void };

/** On what days and at what times patients wait least. */
export function ProTipBottomModal({ showModal, setShowModal }: Props) {
  const sheet = useRef<SheetHandle>(null);
  // Compared letter for letter with the day of each tip, so it has to be spelled as the backend
  // spells it.
  const [day, setDay] = useState('Monday');
  // 'network-only' passes over cached tips and asks the backend.
  const { data, error, refetch } = useFreshQuery(GET_CONSULTATION_PRO_TIPS, { fetchPolicy: 'network-only' });
  const tips = data?.getConsultationProTip ?? [];
  // Undefined when no tip carries the chosen day. The headings then stay, the texts are empty and
  // the picture is left out.
  const tip = tips.find((one) => one.day === day);
  // An entry without a day is dropped, since it could be neither shown nor chosen. Two tips with
  // days and one without give two items.
  const days = tips.flatMap((one) => (one.day ? [{ value: one.day, label: one.day }] : []));

  function content() {
    // Comes before the check for data: a failure is shown even when older tips are at hand, with
    // refetch as the way to try again.
    if (error) return <ListFailure error={error} refresh={refetch} />;
    // Past this line an answer has come, though its list may be empty: tips falls back to [] and
    // the select then has no items.
    if (!data) return <Text>Loading...</Text>;
    return (
      <>
        <View style={styles.row}>
          <Text font="Gilroy-Bold" size="md" style={styles.tip}>
            Patient Volume
          </Text>
          <View style={styles.tip}>
            <Select label="Patient Volume" hideLabel placeholder="Choose a day" items={days} value={day} onChange={setDay} />
          </View>
        </View>
        <View style={styles.row}>
          <Icon name="errorExclamation" size={20} color={Colors.red} />
          <Text font="Gilroy-Bold" color={Colors.red}>
            High waiting time
          </Text>
        </View>
        <Text>Usually up to 1hr wait</Text>
        {tip?.pictureUrl && <Picture source={tip.pictureUrl} width="100%" height={150} />}
        <Text role="heading" font="Gilroy-Bold" size="md">
          Best time tips
        </Text>
        <Text>{tip?.bestTimeTips}</Text>
        <View style={styles.row}>
          <Picture source={calendarIcon} width={20} height={20} />
          <Text style={styles.tip}>{tip?.dayTip}</Text>
        </View>
        <View style={styles.row}>
          <Picture source={timeIcon} width={20} height={20} />
          <Text style={styles.tip}>{tip?.timeTip}</Text>
        </View>
      </>
    );
  }

  // The line stands outside the scroll view, so it stays in place while the tips move beneath it.
  return (
    <FlagSheet sheet={sheet} flag={showModal} setFlag={setShowModal} title="Pro tip" snapPoint="75%">
      <View style={styles.line} />
      <SheetScrollView contentContainerStyle={styles.content}>{content()}</SheetScrollView>
    </FlagSheet>
  );
}

/**
 * Shared by the label, the select and the two tip texts: flex 1 gives each the width that is left
 * in its row, so long texts wrap beside their icon.
 */
const styles = StyleSheet.create({
  content: { gap: space(3), padding: space(5), paddingBottom: space(8) },
  line: { height: 1, backgroundColor: Colors.lighterGray },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  tip: { flex: 1 },
});
