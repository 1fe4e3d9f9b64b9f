import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { Busy } from '../useAction';
import { useIsNarrow } from '../useIsNarrow';
import { TouchButton } from './TouchButton';

export type Action = {
  label: string;
  onPress: () => void | Promise<unknown>;
  /** Drawn as text, without a ground: the lesser of two choices. */
  plain?: boolean;
  color?: string;
  disabled?: boolean;
  loading?: Busy;
  /** Its part of the row, where two stand side by side; 1 when absent. */
  part?: number;
};

/** The ways on from a dialog or a page. */
export function ActionButtons({ actions, sideBySide }: { actions: readonly Action[]; sideBySide?: boolean }) {
  // While one of them has its answer awaited, the others would cross it.
  const isBusy = actions.some(({ loading }) => loading);
  const isNarrow = useIsNarrow();
  return (
    <View style={[styles.buttons, sideBySide && styles.row, sideBySide && isNarrow && styles.tight]}>
      {actions.map(({ label, plain, color = Colors.primary, disabled, loading, part = 1, onPress }) => (
        <TouchButton
          key={label}
          title={label}
          onPress={onPress}
          loading={loading}
          disabled={disabled || isBusy}
          bg={plain ? 'transparent' : color}
          fontColor={plain ? color : Colors.white}
          style={[sideBySide && (isNarrow ? { flexGrow: part, flexShrink: 1 } : { flex: part }), disabled && styles.disabled]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: space(2), alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  // Each has the room that its words need.
  tight: { gap: space(2) },
  disabled: { opacity: 0.5 },
});
