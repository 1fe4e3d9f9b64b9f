import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';

/** One or two grey lines in the middle of an empty page. */
export function EmptyRequest({ title, desc }: { title: string; desc?: string }) {
  return (
    <View style={styles.page}>
      <Text font="Gilroy-Bold" size={16} color={Colors.secondaryBlack} align="center">
        {title}
      </Text>
      {desc && (
        <Text font="Gilroy-Bold" size={12} color={Colors.secondaryBlack} align="center" style={styles.desc}>
          {desc}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingVertical: 32 },
  desc: { marginTop: 8, marginHorizontal: 30 },
});
