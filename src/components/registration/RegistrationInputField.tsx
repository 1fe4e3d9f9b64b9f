import { ActivityIndicator, type TextInputProps } from 'react-native';
import { useFormState, type Control, type FieldValues, type Path, type UseControllerProps } from 'react-hook-form';

import { Colors } from '../../assets/colors';
import { FormTextField } from '../inputs/FormTextField';

type Props<Values extends FieldValues, Output> = {
  control: Control<Values, unknown, Output>;
  name: Path<Values>;
  label: string;
  placeholder: string;
  optional?: boolean;
  rules?: UseControllerProps<Values, Path<Values>, Output>['rules'];
  /** Further settings of the text input. */
  otherFields?: TextInputProps;
  /** Shows in place of what the form's rules say. */
  customErrorMsg?: string;
};

/** A text field of the profile. The repeated address is locked as long as it says the same as an untouched address. */
export function RegistrationInputField<Values extends FieldValues, Output>({ otherFields, customErrorMsg, ...rest }: Props<Values, Output>) {
  const { control, name } = rest;
  const { defaultValues, dirtyFields, validatingFields } = useFormState({ control });
  const isRepeated = !('email' in dirtyFields) && defaultValues?.email === defaultValues?.emailConfirm;
  const isChecking = name === 'email' && 'email' in validatingFields;
  return (
    <FormTextField
      {...rest}
      autoCorrect={false}
      {...otherFields}
      error={customErrorMsg}
      editable={name !== 'emailConfirm' || !isRepeated}
      right={isChecking && <ActivityIndicator size="small" color={Colors.primary} accessibilityLabel="Checking" />}
    />
  );
}
