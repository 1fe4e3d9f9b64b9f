import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';

/** The ring before one of several choices, full for the one that is taken. */
export const RadioMark = ({ checked }: { checked: boolean }) => (
  <View style={[styles.ring, checked && styles.checked]}>{checked && <View style={styles.dot} />}</View>
);

const styles = StyleSheet.create({
  ring: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 11, borderColor: Colors.lighterGray },
  checked: { borderColor: Colors.primary },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.primary },
});
