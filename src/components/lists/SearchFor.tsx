import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Text } from '../Text';

/** Searches for what stands in the field, for whoever doesn't look for the keyboard's key. */
export const SearchFor = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Press onPress={onPress} feedback="light" style={styles.row}>
    <Icon name="search" size={24} color={Colors.primary} />
    <Text size="md" color={Colors.primary} numberOfLines={1} style={styles.words}>
      Search for “{text}”
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4), minHeight: 50 },
  words: { flex: 1 },
});
