import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { FontName } from '../../assets/fonts';
import { BottomModal } from '../overlays/BottomModal';
import { OptionList, type Option } from '../overlays/OptionList';
import { FieldButton, type FieldRef } from './FieldButton';

type Props<Value extends string> = {
  ref?: FieldRef;
  label: string;
  hideLabel?: boolean;
  placeholder: string;
  items: readonly Option<Value>[];
  value?: Value | null;
  onChange: (value: Value) => void;
  error?: string;
  disabled?: boolean;
  /** Heads the choices, in place of the label. */
  title?: string;
  /** Says under the title what the choice is for. */
  text?: string;
  /** How many choices the sheet is high; by default all, up to six. */
  rows?: number;
  /** Of the choices. */
  font?: FontName;
  /** A line between the title and the choices. */
  ruled?: boolean;
};

/** More rows than these scroll. */
const MOST_ROWS = 6;

/** One choice out of a few. The choices rise in a sheet, where a thumb reaches them. */
export function Select<Value extends string>({ ref, label, hideLabel, placeholder, items, value, onChange, error, disabled, title = label, text, rows = Math.min(items.length, MOST_ROWS), font, ruled }: Props<Value>) {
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
        ref={ref}
        label={label}
        hideLabel={hideLabel}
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
        numberOfContents={rows}
        content={<OptionList title={title} text={text} options={items} selected={value} font={font} ruled={ruled} onSelect={choose} />}
      />
    </>
  );
}
