import { useState } from 'react';
import { Keyboard } from 'react-native';

import { BottomModal } from '../overlays/BottomModal';
import { OptionList, type Option } from '../overlays/OptionList';
import { FieldButton } from './FieldButton';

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
export function Select<Value extends string>({ label, placeholder, items, value, onChange, error, disabled }: Props<Value>) {
  const [open, setOpen] = useState(false);

  function show() {
    Keyboard.dismiss();
    setOpen(true);
  }

  function choose(next: Value) {
    setOpen(false);
    onChange(next);
  }

  return (
    <>
      <FieldButton
        label={label}
        value={items.find((item) => item.value === value)?.label}
        placeholder={placeholder}
        icon="chevronRight"
        iconDown
        error={error}
        open={open}
        disabled={disabled}
        onPress={show}
      />
      <BottomModal
        show={open}
        setShow={setOpen}
        numberOfContents={items.length}
        content={<OptionList title={label} options={items} selected={value} onSelect={choose} />}
      />
    </>
  );
}
