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
  /** A row across the page in place of a tile. */
  row?: boolean;
  onPress: (specialization: SpecializationRecord) => void;
};

export const SpecializationItem = memo(function SpecializationItem({ specialization, row, onPress }: Props) {
  const { alias, pictureUrl } = specialization;
  const press = () => onPress(specialization);
  if (!row) return <PictureTile pictureUrl={pictureUrl} name={alias ?? ''} onPress={press} style={{ paddingHorizontal: space(1) }} />;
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
