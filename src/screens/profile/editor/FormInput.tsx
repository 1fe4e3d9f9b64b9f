import { type Control, useController } from 'react-hook-form';

import { TextField } from '../../../components/inputs/TextField';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import type { ProfileInput, ProfileValues } from './profileSchema';

type Props = {
  control: Control<ProfileInput, unknown, ProfileValues>;
  name: 'firstName' | 'middleName' | 'lastName' | 'nickname' | 'suffix';
  label: string;
  placeholder: string;
  maxLength: number;
  optional?: boolean;
};

/** A name: each of its words begins with a capital. */
export function FormInput({ control, name, ...rest }: Props) {
  const {
    field: { ref, value, onChange, onBlur },
    fieldState,
  } = useController({ control, name });
  return (
    <TextField
      {...rest}
      ref={ref}
      value={value}
      onChangeText={(text) => onChange(capitalizeFirstLetter(text))}
      onBlur={onBlur}
      autoCapitalize="words"
      autoCorrect={false}
      error={fieldState.error?.message}
    />
  );
}
