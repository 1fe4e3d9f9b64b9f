/*
 * Lays out one list of records for whichever hook supplies it. The caller passes the rows with
 * their request state, the picture and the message for an empty list; `ListState` gets all of it
 * and draws each row through `RecordItem`. A press travels back up with the whole row, so this
 * code needs no knowledge of routes.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { greys, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { FlatlistLoader } from '../../../components/lists/FlatlistLoader';
import { ListState } from '../../../components/lists/ListState';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { RecordRow, useEncounters } from './useRecords';

type Props = {
  /**
   * Just the fields that the list uses, so the results of `useEncounters` and `usePrescriptions`
   * both fit. `refetch` may resolve to anything.
   */
  records: Pick<ReturnType<typeof useEncounters>, 'rows' | 'loading' | 'isShort' | 'error'> & { refetch: () => Promise<unknown> };
  itemsIcon: number;
  whenEmpty: ReactElement;
  /**
   * Gets the row and not just its id, because the caller also needs the `record` inside it.
   */
  onPressItem: (row: RecordRow) => void;
};

/** A patient's records, one row each, in the backend's order. */
export function RecordTab({ records, itemsIcon, whenEmpty, onPressItem }: Props) {
  const { rows, loading, isShort, error, refetch } = records;
  return (
    <ListState
      data={rows}
      keyOf={({ id }) => id}
      renderItem={(row) => <RecordItem icon={itemsIcon} data={row} onPress={onPressItem} />}
      whileLoading={<FlatlistLoader />}
      whenEmpty={whenEmpty}
      loading={loading}
      error={error}
      refresh={refetch}
      isShort={isShort}
    />
  );
}

type ItemProps = { icon: number; data: RecordRow; onPress: (row: RecordRow) => void };

function RecordItem({ icon, data, onPress }: ItemProps) {
  return (
    <Press onPress={() => onPress(data)} feedback="light" style={styles.row}>
      <Picture source={icon} width={39} height={39} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" numberOfLines={2}>
          {data.case}
        </Text>
        <Text size="xs" color={greys['gray.500']} numberOfLines={1}>
          {data.doctor}
        </Text>
      </View>
      <Text size="xs" color={greys['gray.500']}>
        {data.date}
      </Text>
    </Press>
  );
}

/**
 * `flex: 1` gives the texts the width that picture and date leave over, so a long case wraps
 * within it and doesn't push the date out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 64, paddingHorizontal: space(4), paddingVertical: space(2) },
  texts: { flex: 1, gap: 2 },
});
