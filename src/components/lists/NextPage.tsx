/*
 * Ends a list with a spinner, with the reason of a failure and a retry button, or with nothing at
 * all.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { errorText } from '../../utils/errorText';
import { TouchButton } from '../buttons/TouchButton';
import { Text } from '../Text';

type Props = { loading?: boolean; error: unknown; load: () => void };

/** The end of a list that goes on: its next rows are coming, or can be asked for again. */
export function NextPage({ loading, error, load }: Props) {
  // Loading is checked first: an old error may still be set while a retry runs, and the spinner
  // then replaces the message together with its button, so it can't be pressed twice.
  if (loading) return <ActivityIndicator color={Colors.primary} aria-label="Loading more" style={styles.place} />;
  // Neither loading nor failed, so the end of the list takes no room.
  if (!error) return null;
  return (
    <View role="alert" style={styles.place}>
      <Text size="sm" color={Colors.secondaryBlack} align="center">
        {errorText(error)}
      </Text>
      <TouchButton title="Try again" onPress={load} bg={Colors.disabledPrimary} style={styles.retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: space(2), paddingVertical: space(4) },
  retry: { paddingHorizontal: space(6) },
});
