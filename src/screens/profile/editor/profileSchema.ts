import { zodResolver } from '@hookform/resolvers/zod';
import { z } from 'zod';

const required = (label: string) => z.string().trim().min(1, `${label} is required`);

export const profileSchema = z.object({
  firstName: required('First Name'),
  middleName: z.string().trim(),
  lastName: required('Last Name'),
  nickname: required('Nickname'),
  suffix: z.string().trim(),
  birthdate: z.date('Birthday is required'),
  sex: z.enum(['M', 'F'], 'Sex is required'),
});

export type ProfileInput = Omit<z.input<typeof profileSchema>, 'birthdate' | 'sex'> & { birthdate?: Date; sex?: 'M' | 'F' };
export type ProfileValues = z.output<typeof profileSchema>;

export const profileResolver = zodResolver(profileSchema as never) as never;
