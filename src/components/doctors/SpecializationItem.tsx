/*
 * Draws one specialization, as a tile when several stand side by side and otherwise as a row with
 * its picture on the left. Either form hands the whole record back on a press.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { ItemPicture } from '../lists/ItemPicture';
import { Text } from '../Text';
import type { SpecializationRecord } from '../../graphql/doctorRecords';
import { PictureTile } from './PictureTile';

type Props = {
  specialization: SpecializationRecord;
  /** How many stand side by side; 1 is a row across the page. */
  columns: number;
  onPress: (specialization: SpecializationRecord) => void;
};

/**
 * memo spares a redraw only while the record, columns and onPress all keep their identity.
 */
export const SpecializationItem = memo(function SpecializationItem({ specialization, columns, onPress }: Props) {
  const { alias, pictureUrl } = specialization;
  const press = () => onPress(specialization);
  // The tile needs a string, so a null alias becomes an empty one. Its longest word is then 0
  // wide, the division gives Infinity, and the tile falls back to the extra small text size.
  if (columns > 1) return <PictureTile pictureUrl={pictureUrl} name={alias ?? ''} columns={columns} onPress={press} />;
  return (
    <Press onPress={press} style={styles.row}>
      <ItemPicture pictureUrl={pictureUrl} />
      <View style={styles.lines}>
        <Text font="Gilroy-Bold" size="xs" color="#444C66">
          {alias}
        </Text>
        <Text size="xs" color="#828BA6">
          Specialization
        </Text>
      </View>
    </Press>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingTop: space(2), marginBottom: space(4) },
  lines: { flex: 1 },
});
