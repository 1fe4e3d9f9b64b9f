import { useState } from 'react';
import { useController, type FieldPath, type FieldValues, type UseControllerProps } from 'react-hook-form';

import { TextField, type TextFieldProps } from './TextField';

type Props<Values extends FieldValues, Output> = Omit<TextFieldProps, 'ref' | 'value' | 'onChangeText'> &
  Pick<UseControllerProps<Values, FieldPath<Values>, Output>, 'control' | 'name' | 'rules'> & {
    /** What the form gets of the text. The field shows it once it is left: Android's keyboards write a word twice that changes under them. */
    format?: (text: string) => string;
  };

/** A text field of a form. `error` takes the place of what the form's rules say. */
export function FormTextField<Values extends FieldValues, Output>({ control, name, rules, error, onBlur, format, ...rest }: Props<Values, Output>) {
  const {
    field: { ref, value, onChange, onBlur: onLeave },
    fieldState,
  } = useController({ control, name, rules });
  const [typed, setTyped] = useState<string>();
  return (
    <TextField
      {...rest}
      ref={ref}
      value={typed !== undefined && format?.(typed) === value ? typed : (value ?? '')}
      onChangeText={(text) => {
        if (format) setTyped(text);
        onChange(format ? format(text) : text);
      }}
      onBlur={(event) => {
        setTyped(undefined);
        onLeave();
        onBlur?.(event);
      }}
      error={error ?? fieldState.error?.message}
    />
  );
}
