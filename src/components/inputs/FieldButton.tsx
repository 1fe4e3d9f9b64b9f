import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { greys, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { useReveal } from '../layout/FormScroll';
import { Text } from '../Text';
import { FieldFrame } from './FieldFrame';

export type FieldRef = Ref<{ focus: () => void }>;

type Props = {
  /** A form leads there when the value is missing. */
  ref?: FieldRef;
  label: string;
  /** Leaves the label to screen readers: something else says it to the eye. */
  hideLabel?: boolean;
  /** Says so beside the label. */
  optional?: boolean;
  /** What has been chosen, in words. */
  value?: string;
  placeholder: string;
  icon: IconKey;
  iconColor?: string;
  /** Turns the icon's point downwards. */
  iconDown?: boolean;
  error?: string;
  /** What the press opened is still open. */
  open?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** Looks like a text field; a press opens what the value is chosen from. */
export function FieldButton({ ref, label, hideLabel, optional, value, placeholder, icon, iconColor = greys['gray.500'], iconDown, error, open = false, disabled, onPress }: Props) {
  const place = useRef<View>(null);
  const reveal = useReveal();
  useImperativeHandle(ref, () => ({ focus: () => void (place.current && reveal(place.current)) }), [reveal]);

  return (
    <FieldFrame label={hideLabel ? undefined : label} optional={optional} error={error}>
      <View ref={place}>
        <Press
          aria-label={`${label}, ${value || placeholder}`}
          aria-expanded={open}
          disabled={disabled}
          onPress={onPress}
          style={[styles.field, open && styles.open, error !== undefined && styles.invalid, disabled && styles.locked]}
        >
          <Text size="md" color={value ? Colors.black : greys['gray.500']} numberOfLines={1} style={styles.text}>
            {value || placeholder}
          </Text>
          <View style={iconDown && styles.down}>
            <Icon name={icon} size={20} color={iconColor} />
          </View>
        </Press>
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    minHeight: 48,
    paddingHorizontal: space(4),
    borderWidth: 1.5,
    borderRadius: 24,
    borderColor: Colors.lighterGray,
  },
  open: { borderColor: Colors.primary },
  invalid: { borderColor: Colors.danger },
  locked: { backgroundColor: Colors.lightGrayer },
  text: { flex: 1 },
  down: { transform: [{ rotate: '90deg' }] },
});
