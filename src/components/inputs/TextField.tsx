import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { Colors } from '../../assets/colors';
import { Fonts } from '../../assets/fonts';
import { greys, radii, space, textSizes } from '../../assets/tokens';
import { FieldFrame } from './FieldFrame';

export type TextFieldRef = { focus: () => void };

export type TextFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextFieldRef>;
  label: string;
  /** What the owner gets of the text. The field shows it once it is left: Android's keyboards write a word twice that changes under them. */
  format?: (text: string) => string;
  /** Leaves the label to screen readers: something else says it to the eye. */
  hideLabel?: boolean;
  /** Says so beside the label. */
  optional?: boolean;
  /** What is wrong with the entry; it also colours the border. Empty: the border alone says it, while the field has the focus too. */
  error?: string;
  /** The border says what is wrong while the field has the focus, too. */
  staysInvalid?: boolean;
  /** At the start of the field, such as a card's sign. */
  left?: ReactNode;
  /** At the end of the field, for a unit or a sign of work. */
  right?: ReactNode;
  /** Of what is typed. */
  color?: string;
  /** Of a field for several lines. */
  minHeight?: number;
  /** Of the border, while the field is at rest. */
  borderColor?: string;
};

/** A text input with its label above and its error below. */
export function TextField({ ref, label, hideLabel, optional, error, staysInvalid = error === '', left, right, color, minHeight, borderColor, format, value, onChangeText, onFocus, onBlur, editable = true, ...rest }: TextFieldProps) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const [typed, setTyped] = useState<string>();
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  return (
    <FieldFrame label={hideLabel ? undefined : label} optional={optional} error={error}>
      <View style={[styles.box, borderColor !== undefined && { borderColor }, error !== undefined && styles.invalid, focused && !(staysInvalid && error !== undefined) && styles.focused, !editable && styles.locked, rest.multiline && styles.tall, minHeight !== undefined && { minHeight }]}>
        {left && <View style={styles.left}>{left}</View>}
        <TextInput
          ref={input}
          allowFontScaling={false}
          placeholderTextColor={greys['gray.500']}
          aria-label={optional ? `${label} (optional)` : label}
          aria-invalid={error !== undefined}
          editable={editable}
          {...rest}
          value={typed !== undefined && format?.(typed) === value ? typed : value}
          onChangeText={(text) => {
            if (format) setTyped(text);
            onChangeText?.(format ? format(text) : text);
          }}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            setTyped(undefined);
            onBlur?.(event);
          }}
          style={[styles.input, left !== undefined && styles.beside, color !== undefined && { color }, rest.multiline && styles.lines]}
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
  // Several lines don't fit in a pill.
  tall: { borderRadius: radii.card },
  lines: { minHeight: 96, alignSelf: 'stretch', textAlignVertical: 'top' },
  locked: { backgroundColor: Colors.lightGrayer },
  left: { marginLeft: space(4) },
  beside: { paddingLeft: 0 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: space(3),
    paddingLeft: space(4),
    fontFamily: Fonts['Gilroy-Medium'],
    fontSize: textSizes.md,
    color: Colors.black,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
