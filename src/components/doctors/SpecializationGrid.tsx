/*
 * Lays specializations out in a wrapping grid whose layout type settles both the width of a cell
 * and the form of the item in it. Presses pass straight through to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import type { SpecializationRecord } from '../../graphql/doctorRecords';
import { SeeAllSpecialist } from './SeeAllSpecialist';
import { SpecializationItem } from './SpecializationItem';

/** "short": tiles, four to a row, and a button to all of them. "full": tiles, three to a row. "list": rows. */
export type SpecializationLayout = 'short' | 'full' | 'list';

type Props = {
  type: SpecializationLayout;
  data: readonly SpecializationRecord[];
  onPress: (specialization: SpecializationRecord) => void;
};

/**
 * The two values of a layout belong together: the width makes the cells wrap, and columns tells
 * the item how much room its name has. Three times 33.33% is 99.99%, just under the full width, so
 * the third tile stays in its row.
 */
const layouts = { short: { columns: 4, width: '25%' }, full: { columns: 3, width: '33.33%' }, list: { columns: 1, width: '100%' } } as const;

/**
 * The name is the key of a cell, so it has to be unique within data.
 */
export function SpecializationGrid({ type, data, onPress }: Props) {
  const { columns, width } = layouts[type];
  return (
    <>
      <View style={styles.grid}>
        {data.map((specialization) => (
          <View key={specialization.name} style={{ width }}>
            <SpecializationItem specialization={specialization} columns={columns} onPress={onPress} />
          </View>
        ))}
      </View>
      {type === 'short' && (
        <SeeAllSpecialist
          size={16}
          onPress={() => logEventWithUserDetails('consultation_specialization_all_select', 'clicked See all specialization')}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
