import { ActivityIndicator, type TextInputProps } from 'react-native';
import { useFormState, type Control, type FieldValues, type Path } from 'react-hook-form';

import { Colors } from '../../../assets/colors';
import { FormTextField } from '../../../components/inputs/FormTextField';

type Props<Values extends FieldValues, Output> = {
  control: Control<Values, unknown, Output>;
  name: Path<Values>;
  label: string;
  placeholder: string;
  optional?: boolean;
  /** Further settings of the text input. */
  otherFields?: TextInputProps;
  /** Shows in place of what the form's rules say. */
  customErrorMsg?: string;
};

/** A text field of the profile. The repeated address opens once the address itself has been touched. */
export function RegistrationInputField<Values extends FieldValues, Output>({ otherFields, customErrorMsg, ...rest }: Props<Values, Output>) {
  const { control, name } = rest;
  const { dirtyFields, validatingFields } = useFormState({ control });
  const isChecking = name === 'email' && 'email' in validatingFields;
  return (
    <FormTextField
      {...rest}
      autoCorrect={false}
      {...otherFields}
      error={customErrorMsg}
      editable={name !== 'emailConfirm' || 'email' in dirtyFields}
      right={isChecking && <ActivityIndicator size="small" color={Colors.primary} accessibilityLabel="Checking" />}
    />
  );
}
