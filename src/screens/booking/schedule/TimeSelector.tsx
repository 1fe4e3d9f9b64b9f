/*
 * Draws times as a grid of radio chips. A press reports the plain "HH:mm", while the chip shows
 * the twelve-hour form. The caller holds the choice and can give the same value to several grids:
 * a chip is marked only where that time occurs.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';
import { timeChip } from './chipTexts';
import type { SlotEntry } from './freeTimes';

type Props = { data: SlotEntry[]; value?: string; onChange: (time: string) => void };

/** Times of a day, three to a row. */
export function TimeSelector({ data, value, onChange }: Props) {
  return (
    <View style={styles.grid}>
      {data.map(({ time, available }) => {
        // A slot can be chosen and taken at once, say when a refetch finds it gone. The grey of
        // taken then wins, as the later style.
        const isChosen = time === value;
        return (
          <View key={time} style={styles.cell}>
            <Press
              role="radio"
              aria-checked={isChosen}
              disabled={!available}
              onPress={() => onChange(time)}
              style={[styles.chip, isChosen && styles.chosen, !available && styles.taken]}
            >
              <Text font={isChosen ? 'Gilroy-Bold' : 'Gilroy-Medium'} color={isChosen ? Colors.primary : Colors.black}>
                {timeChip(time)}
              </Text>
            </Press>
          </View>
        );
      })}
    </View>
  );
}

export const TIME_CHIP = 44;

/**
 * Three cells of 33.33% fill a row. The margin of -4 undoes the padding of the outer cells, so
 * their chips line up with the page.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
  cell: { width: '33.33%', padding: 4 },
  chip: { height: TIME_CHIP, alignItems: 'center', justifyContent: 'center', borderRadius: 100, borderWidth: 1, borderColor: Colors.primary, backgroundColor: Colors.white },
  chosen: { backgroundColor: Colors.disabledPrimary },
  taken: { opacity: 0.7, borderColor: '#CED3D7', backgroundColor: '#CED3D7' },
});
