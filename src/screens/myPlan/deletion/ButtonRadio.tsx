/*
 * Draws an answer that can be ticked. It looks like a radio button but is announced as a checkbox,
 * and it holds no state: the parent says whether it is active and handles the press.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';

/**
 * The title is both the visible text and the label that is read aloud.
 */
type Props = { active: boolean; title: string; onPress: () => void };

/** One of several answers, of which any number can be given. */
export const ButtonRadio = ({ active, title, onPress }: Props) => (
  <Press role="checkbox" aria-checked={active} aria-label={title} feedback="dim" onPress={onPress} style={styles.row}>
    <View style={[styles.mark, active && { borderColor: Colors.primary }]}>
      <View style={[styles.dot, active && { backgroundColor: Colors.primary }]} />
    </View>
    <Text font="Gilroy-Bold" size="md" style={styles.title}>
      {title}
    </Text>
  </Press>
);

/**
 * The dot is always laid out and only gets its colour when active, so ticking moves nothing.
 * Inside the 20 wide mark, borders of 2 leave 16, and the dot of 10 sits centred with 3 on each
 * side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingVertical: space(4) },
  mark: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 10, borderColor: Colors.lighterGray },
  dot: { width: 10, height: 10, borderRadius: 5 },
  title: { flex: 1 },
});
