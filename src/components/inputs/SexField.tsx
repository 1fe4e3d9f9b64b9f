import { useController, type FieldPath, type FieldValues, type UseControllerProps } from 'react-hook-form';

import { Select } from './Select';

const sexes = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
] as const;

type Props<Values extends FieldValues, Output> = Pick<UseControllerProps<Values, FieldPath<Values>, Output>, 'control' | 'name'> & { ruled?: boolean };

/** Somebody's sex in a form, as the records have it. */
export function SexField<Values extends FieldValues, Output>({ control, name, ruled }: Props<Values, Output>) {
  const {
    field: { ref, value, onChange, onBlur },
    fieldState,
  } = useController({ control, name });
  return (
    <Select
      ref={ref}
      label="Sex"
      placeholder="Select from the options"
      title="Select from the options"
      items={sexes}
      font="Gilroy-SemiBold"
      ruled={ruled}
      value={value || null}
      onChange={(sex) => {
        onChange(sex);
        onBlur();
      }}
      error={fieldState.error?.message}
    />
  );
}
