/*
 * Connects one text field of the profile form to its name input, with the capitals handled in one
 * place.
 */
import type { Control } from 'react-hook-form';

import { FormTextField } from '../../../components/inputs/FormTextField';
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
export function FormInput(props: Props) {
  // The fixed settings follow the spread, so they win over `props`. Autocorrect is off because it
  // would alter names.
  return <FormTextField {...props} format={capitalizeFirstLetter} autoCapitalize="words" autoCorrect={false} />;
}
