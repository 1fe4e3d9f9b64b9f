import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space, textSizes } from '../../assets/tokens';
import { FieldFrame } from './FieldFrame';

export type TextFieldRef = { focus: () => void };

export type TextFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextFieldRef>;
  label: string;
  /** Says so beside the label. */
  optional?: boolean;
  /** What is wrong with the entry; it also colours the border. */
  error?: string;
  /** At the end of the field, for a unit or a sign of work. */
  right?: ReactNode;
};

/** A text input with its label above and its error below. */
export function TextField({ ref, label, optional, error, right, onFocus, onBlur, editable = true, ...rest }: TextFieldProps) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  return (
    <FieldFrame label={label} optional={optional} error={error}>
      <View style={[styles.box, error !== undefined && styles.invalid, focused && styles.focused, !editable && styles.locked]}>
        <TextInput
          ref={input}
          allowFontScaling={false}
          placeholderTextColor={greys['gray.500']}
          aria-label={optional ? `${label} (optional)` : label}
          aria-invalid={error !== undefined}
          editable={editable}
          {...rest}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={styles.input}
        />
        {right}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    minHeight: 48,
    paddingRight: space(4),
    borderWidth: 1.5,
    borderRadius: 24,
    borderColor: Colors.lighterGray,
  },
  invalid: { borderColor: Colors.danger },
  focused: { borderColor: Colors.primary },
  locked: { backgroundColor: Colors.lightGrayer },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: space(3),
    paddingLeft: space(4),
    fontFamily: 'Gilroy-Medium',
    fontSize: textSizes.md,
    color: Colors.black,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
