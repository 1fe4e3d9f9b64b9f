/*
 * Centres a message where a document would have been, with a retry button if the caller gives a
 * way to retry. The button is busy for as long as that retry runs.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';

/** On the grey ground of a document that can't be shown: why, and the way to ask again. */
export function NotShown({ text, onRetry }: { text: string; onRetry?: () => void | Promise<unknown> }) {
  // Awaiting onRetry ties busy to the caller's work: a refetch keeps it up until it settles, while
  // a plain state change ends at once. The void drops whatever the retry resolves to, so that
  // useAction gets no result from it.
  const { run, busy } = useAction(async () => void (await onRetry?.()), { spinner: false });
  return (
    <View role="alert" style={styles.page}>
      <Text font="Gilroy-Bold" color={Colors.white} align="center">
        {text}
      </Text>
      {onRetry && <TouchButton title="Try again" loading={busy} onPress={run} style={styles.retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(4), paddingHorizontal: space(5) },
  retry: { paddingHorizontal: space(6) },
});
