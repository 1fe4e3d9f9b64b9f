import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Text } from '../../../components/Text';
import { nearDay } from './chipTexts';
import { nextFree, type Schedule } from './freeTimes';

type Props = {
  schedule: Schedule | null | undefined;
  loading: boolean;
  /** Takes the time; without it the line only tells. */
  onPress?: (start: string) => void;
};

/** When the doctor can be had first: what most people look for. It keeps its room while it loads. */
export function NextFreeTime({ schedule, loading, onPress }: Props) {
  const next = nextFree(schedule);
  if (loading) return <Shimmer width="60%" height={16} style={styles.loading} />;
  if (!next) return <View style={styles.row} />;
  const line = (
    <>
      <Icon name="clock" size={18} color={Colors.primary} />
      <Text font="Gilroy-Bold" color={Colors.primary}>{`Next free time: ${nearDay(next)}`}</Text>
    </>
  );
  if (!onPress) return <View style={styles.row}>{line}</View>;
  return (
    <Press onPress={() => onPress(next)} hitSlop={10} style={styles.row}>
      {line}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, height: 24 },
  loading: { marginVertical: 4 },
});
