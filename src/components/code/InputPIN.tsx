import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Pressable, StyleSheet, TextInput } from 'react-native';
import Animated from 'react-native-reanimated';

import { hitSlop } from '../../utils/hitSlop';
import { useMotion } from '../motion';
import { InputBlock } from './InputBlock';

export type InputPINRef = { focus: () => void };

type Props = {
  ref?: Ref<InputPINRef>;
  /** Number of cells. */
  length: number;
  value?: string;
  onChange?: (digits: string) => void;
  secure?: boolean;
  error?: boolean;
  autoFocus?: boolean;
  /** The screen brings its own keys. */
  noKeyboard?: boolean;
  /** Lets the phone offer the code from the message that just came. An MPIN is never remembered. */
  oneTimeCode?: boolean;
  label?: string;
};

/** A code in cells, under one invisible input that takes the taps, the paste menu and the screen reader. */
export function InputPIN({ ref, length, value = '', onChange, secure = false, error = false, autoFocus = false, noKeyboard = false, oneTimeCode = false, label }: Props) {
  const input = useRef<TextInput>(null);
  const shake = useMotion(error ? 'shake' : undefined);
  const [digits, setDigits] = useState(value);
  const [given, setGiven] = useState(value);
  if (given !== value) {
    setGiven(value);
    setDigits(value);
  }

  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  useEffect(() => {
    if (!autoFocus) return undefined;
    // A keyboard that opens while the screen still slides in makes it stutter.
    const timer = setTimeout(() => input.current?.focus(), 500);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  function change(text: string) {
    const all = text.replace(/\D/g, '');
    const added = all.startsWith(digits) ? all.slice(digits.length) : '';
    // A whole code that is pasted, and the next try after a wrong one, take the place of what stands there.
    const replaces = added.length >= length || (error && added !== '' && digits.length === length);
    const entered = (replaces ? added : all).slice(0, length);
    setDigits(entered);
    onChange?.(entered);
  }

  function openKeyboard() {
    // Android's back key hides the keyboard and leaves the focus: only a new focus brings it back.
    input.current?.blur();
    input.current?.focus();
  }

  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.row} hitSlop={hitSlop} onPress={openKeyboard}>
      <Animated.View style={[styles.cells, shake]}>
        {Array.from({ length }, (_, index) => (
          <InputBlock key={index} char={digits[index] ?? ''} secure={secure} length={digits.length} index={index} error={error} />
        ))}
      </Animated.View>
      <TextInput
        ref={input}
        value={digits}
        onChangeText={change}
        aria-label={label ?? (secure ? 'MPIN' : 'One-time PIN')}
        inputMode={noKeyboard ? 'none' : 'numeric'}
        showSoftInputOnFocus={!noKeyboard}
        editable={!noKeyboard}
        secureTextEntry={secure}
        autoComplete={oneTimeCode ? 'one-time-code' : 'off'}
        textContentType={oneTimeCode ? 'oneTimeCode' : 'none'}
        importantForAutofill={oneTimeCode ? 'yes' : 'no'}
        selectionHandleColor="transparent"
        style={[styles.input, noKeyboard && styles.untouched]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', marginTop: 10 },
  cells: { flexDirection: 'row' },
  // iOS takes no touches and reads nothing out where the opacity is 0. With so small a text, every tap lands behind it.
  input: { position: 'absolute', inset: 0, padding: 0, fontSize: 4, opacity: 0.02, outlineWidth: 0, outlineStyle: 'solid' },
  untouched: { pointerEvents: 'none' },
});
