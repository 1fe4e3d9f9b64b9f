/*
 * Binds a TextField to react-hook-form, which holds the text and supplies the error unless the
 * caller gives one. A value that is null or undefined is passed as '', so the input stays
 * controlled from the first render.
 */
import { useController, type FieldPath, type FieldValues, type UseControllerProps } from 'react-hook-form';

import { TextField, type TextFieldProps } from './TextField';

type Props<Values extends FieldValues, Output> = Omit<TextFieldProps, 'ref' | 'value' | 'onChangeText'> &
  Pick<UseControllerProps<Values, FieldPath<Values>, Output>, 'control' | 'name' | 'rules'>;

/** A text field of a form. `error` takes the place of what the form's rules say. */
export function FormTextField<Values extends FieldValues, Output>({ control, name, rules, error, onBlur, ...rest }: Props<Values, Output>) {
  const {
    field: { ref, value, onChange, onBlur: onLeave },
    fieldState,
  } = useController({ control, name, rules });
  return (
    <TextField
      {...rest}
      ref={ref}
      value={value ?? ''}
      onChangeText={onChange}
      onBlur={(event) => {
        // Both must run: the form marks the field as touched, then the caller's own handler gets
        // the event.
        onLeave();
        onBlur?.(event);
      }}
      error={error ?? fieldState.error?.message}
    />
  );
}
