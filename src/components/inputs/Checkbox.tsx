import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Text } from '../Text';
import { Tick } from '../Tick';

type Props = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  label: string;
  /** Draws the label in place of its plain text; it may hold links. */
  children?: ReactNode;
  /** Leaves the label to screen readers: what stands beside the box says it to the eye. */
  boxOnly?: boolean;
  disabled?: boolean;
};

/** A box to tick. Its whole line takes the tap; only the box is a control, so that links in the line stay links. */
export function Checkbox({ checked, onChange, label, children, boxOnly = false, disabled = false }: Props) {
  const toggle = () => onChange(!checked);
  const box = (
    <Press role="checkbox" aria-checked={checked} aria-label={label} disabled={disabled} onPress={toggle} hitSlop={10} style={styles.area}>
      <View style={[styles.box, checked && styles.checked]}>
        {checked && <Tick color={Colors.white} />}
      </View>
    </Press>
  );
  if (boxOnly) return box;
  return (
    <Pressable accessible={false} tabIndex={-1} disabled={disabled} onPress={toggle} style={[styles.line, disabled && styles.disabled]}>
      {box}
      {children ?? <Text style={styles.label}>{label}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space(1), minHeight: 44 },
  disabled: { opacity: 0.4 },
  area: { width: 36, height: 36, marginLeft: -6, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 7,
    borderColor: greys['gray.400'],
    backgroundColor: Colors.white,
  },
  checked: { borderColor: Colors.primary, backgroundColor: Colors.primary },
  label: { flex: 1 },
});
