/*
 * Binds a Select to react-hook-form: the form's value goes down to it, and a choice comes back
 * through the controller before the caller hears of it. The form holds the value; nothing is kept
 * here. An empty value becomes null, which stands for no choice.
 */
import type { ComponentProps } from 'react';
import { useController, type FieldPath, type FieldValues, type UseControllerProps } from 'react-hook-form';

import { Select } from './Select';

type Props<Values extends FieldValues, Output, Value extends string> = Omit<ComponentProps<typeof Select<Value>>, 'ref' | 'value' | 'onChange'> &
  Pick<UseControllerProps<Values, FieldPath<Values>, Output>, 'control' | 'name' | 'rules'> & { onChange?: (value: Value) => void };

/** A choice in a form, as `FormTextField` is for texts. `error` takes the place of what the form's rules say. */
export function FormSelect<Values extends FieldValues, Output, Value extends string>({ control, name, rules, error, onChange, ...rest }: Props<Values, Output, Value>) {
  const {
    field: { ref, value, onChange: set, onBlur },
    fieldState,
  } = useController({ control, name, rules });
  return (
    <Select
      {...rest}
      ref={ref}
      value={value || null}
      onChange={(next) => {
        set(next);
        // A choice also counts as leaving the field. It follows set, so rules that run on blur see
        // the new value.
        onBlur();
        onChange?.(next);
      }}
      error={error ?? fieldState.error?.message}
    />
  );
}
