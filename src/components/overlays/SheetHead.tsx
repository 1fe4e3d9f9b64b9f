/*
 * Puts a title and a closing cross at the two ends of one row; a press goes straight to the
 * caller, who does the closing. The title may shrink, so a long one leaves the cross its room.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Text } from '../Text';
import { CloseCross } from './CloseCross';

/** The title of a sheet, with the way to close it. */
export function SheetHead({ title, onClose }: { title: string; onClose: () => void }) {
  return (
    <View style={styles.head}>
      <Text role="heading" font="Gilroy-Bold" size="lg" style={styles.title}>
        {title}
      </Text>
      <CloseCross onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space(5), paddingRight: space(2) },
  title: { flexShrink: 1 },
});
