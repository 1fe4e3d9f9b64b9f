/*
 * Centres a spinner and a line of text in the room its parent gives it. The text has the role of a
 * status, so screen readers can announce it without a change of focus.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Text } from '../Text';

/** A conversation that is on its way. */
export function ChatLoading() {
  return (
    <View style={styles.page} aria-busy>
      <ActivityIndicator size="large" color={Colors.primary} />
      <Text font="Gilroy-Bold" color={Colors.secondaryBlack} role="status">
        Loading...
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(2) } });
