/*
 * Checks and cleans the values of the profile form, and derives from one schema the input type,
 * the output type and the resolver for React Hook Form.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { z } from 'zod';

import { plainText } from '../../../utils/plainText';

const name = z.string().overwrite(plainText);
/**
 * The overwrite runs before this check, so the length counted is that of the text plainText
 * returns.
 */
const required = (label: string) => name.min(1, `${label} is required`);

export const profileSchema = z.object({
  firstName: required('First Name'),
  middleName: name,
  lastName: required('Last Name'),
  nickname: required('Nickname'),
  suffix: name,
  birthdate: z.date('Birthday is required'),
  sex: z.enum(['M', 'F'], 'Sex is required'),
});

export type ProfileInput = Omit<z.input<typeof profileSchema>, 'birthdate' | 'sex'> & { birthdate?: Date; sex?: 'M' | 'F' };
export type ProfileValues = z.output<typeof profileSchema>;

export const profileResolver = zodResolver(profileSchema as z.ZodType<ProfileValues, ProfileInput>);
