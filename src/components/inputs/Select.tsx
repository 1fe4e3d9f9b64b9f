import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { BottomModal } from '../overlays/BottomModal';
import { OptionList, type Option } from '../overlays/OptionList';
import { Text } from '../Text';
import { FieldFrame } from './FieldFrame';

type Props<Value extends string> = {
  label: string;
  placeholder: string;
  items: readonly Option<Value>[];
  value?: Value | null;
  onChange: (value: Value) => void;
  error?: string;
  disabled?: boolean;
};

/** One choice out of a few. The choices rise in a sheet, where a thumb reaches them. */
export function Select<Value extends string>({ label, placeholder, items, value, onChange, error, disabled = false }: Props<Value>) {
  const [open, setOpen] = useState(false);
  const chosen = items.find((item) => item.value === value)?.label;

  function show() {
    Keyboard.dismiss();
    setOpen(true);
  }

  function choose(next: Value) {
    setOpen(false);
    onChange(next);
  }

  return (
    <FieldFrame label={label} error={error}>
      <Press
        aria-label={`${label}, ${chosen ?? placeholder}`}
        aria-expanded={open}
        disabled={disabled}
        onPress={show}
        style={[styles.field, open && styles.open, error !== undefined && styles.invalid]}
      >
        <Text font={chosen ? 'Gilroy-SemiBold' : 'Gilroy-Medium'} size="md" color={chosen ? Colors.black : greys['gray.500']} numberOfLines={1} style={styles.text}>
          {chosen ?? placeholder}
        </Text>
        <View style={styles.arrow}>
          <Icon name="chevronRight" size={20} color={greys['gray.500']} />
        </View>
      </Press>
      <BottomModal
        show={open}
        setShow={setOpen}
        numberOfContents={items.length}
        content={<OptionList title={label} options={items} selected={value} onSelect={choose} />}
      />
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
  text: { flex: 1 },
  arrow: { transform: [{ rotate: '90deg' }] },
});
