/*
 * Lays out a centred notice: an optional icon or picture, a title, an optional line of text and up
 * to two buttons. The retry goes through `useAction`, whose `run` and `busy` drive its button,
 * while the other action is called directly.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { greys, space } from '../../assets/tokens';
import { TouchButton } from '../buttons/TouchButton';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useAction } from '../useAction';

type Props = {
  title: string;
  /**
   * An empty string counts as no text. The ternary below ends in null because React Native refuses
   * a bare string inside a View.
   */
  text?: string;
  icon?: IconKey;
  /**
   * Compared with undefined, not by truth, so that a picture numbered 0 would still be drawn.
   */
  picture?: number;
  style?: StyleProp<ViewStyle>;
  /** Offers "Try again", which is busy as long as this works. */
  onRetry?: () => void | Promise<unknown>;
  /** The next step for who finds nothing here yet. */
  action?: { label: string; onPress: () => void };
};

/** What stands in a list's place when it has no rows to show. */
export function ListMessage({ title, text, icon, picture, style, onRetry, action }: Props) {
  // `onRetry` may return nothing or a promise, and awaiting covers both. `void` drops the answer,
  // so the action resolves to undefined. The hook runs even without `onRetry`, since hooks must be
  // called in the same order on each render.
  const { run, busy } = useAction(async () => void (await onRetry?.()), { spinner: false });

  // With a retry the notice tells of a failure, so it gets the 'alert' role for screen readers;
  // without one it has no role.
  return (
    <View style={[styles.message, style]} role={onRetry && 'alert'}>
      {icon && (
        <View style={styles.circle}>
          <Icon name={icon} size={25} color={greys['gray.500']} />
        </View>
      )}
      {picture !== undefined && <Picture source={picture} width={120} height={120} />}
      <Text font="Gilroy-Bold" size={15} align="center">
        {title}
      </Text>
      {text ? (
        <Text size="sm" color={greys['gray.500']} align="center">
          {text}
        </Text>
      ) : null}
      {onRetry && <TouchButton title="Try again" onPress={run} loading={busy} bg={Colors.disabledPrimary} style={styles.retry} />}
      {action && <TouchButton title={action.label} onPress={action.onPress} bg={Colors.disabledPrimary} style={styles.retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(2), paddingHorizontal: 30, paddingVertical: space(8) },
  circle: { width: 70, height: 70, marginBottom: space(2), borderRadius: 35, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.bgLightGray },
  retry: { marginTop: space(2), paddingHorizontal: space(6) },
});
