import { zodResolver } from '@hookform/resolvers/zod';
import type { Resolver } from 'react-hook-form';
import { z } from 'zod';

import { showToast } from '../../../components/overlays/toast';
import { client } from '../../../services/client';
import { errorText } from '../../../utils/errorText';
import { CHECK_EMAIL_DUPLICATE } from '../graphql/registrationDocuments';
import { registrationRequest } from '../../../services/auth/registrationRequest';

/** The longest texts that the fields take. */
export const limits = { name: 40, short: 10, email: 50 } as const;

const text = (max: number, tooLong: string) => z.string().trim().max(max, tooLong);

const email = (label: string, tooLong: string) =>
  text(limits.email, tooLong)
    .min(1, `${label} is required`)
    .regex(z.regexes.email, 'Invalid format. Please enter valid email address.');

const profile = z
  .object({
    firstName: text(limits.name, 'First name must be at most 40 characters').min(1, 'First Name is required'),
    middleName: z.string().trim(),
    lastName: text(limits.name, 'Last name must be at most 40 characters').min(1, 'Last Name is required'),
    nickName: text(limits.short, 'Nickname must be at most 10 characters').min(1, 'Nickname is required'),
    suffix: text(limits.short, 'Suffix must be at most 10 characters'),
    birthdate: z.date('Birthday is required'),
    sex: z.enum(['M', 'F'], 'Sex is required'),
    email: email('Email', 'Email must be at most 50 characters'),
    emailConfirm: email('Confirm email address', 'Confirm email must be at most 50 characters'),
  })
  .refine((values) => values.email === values.emailConfirm, {
    path: ['emailConfirm'],
    message: 'Email address does not match. Please re-enter email.',
    // By default it would wait until every other field is valid.
    when: () => true,
  });

export type ProfileInput = Omit<z.input<typeof profile>, 'birthdate' | 'sex'> & { birthdate?: Date; sex: '' | 'M' | 'F' };
export type ProfileValues = z.output<typeof profile>;

const filled = (max: number) => z.string().trim().min(1).max(max);

/** When "Next" can be pressed: every required field is filled in. Whether it holds something valid is checked by the press. */
const complete = z.object({
  firstName: filled(limits.name),
  lastName: filled(limits.name),
  nickName: filled(limits.short),
  suffix: z.string().max(limits.short),
  sex: z.enum(['M', 'F']),
  birthdate: z.date(),
  email: filled(limits.email),
  emailConfirm: filled(limits.email),
});

export const isComplete = (values: unknown) => complete.safeParse(values).success;

/** Asks the backend whether the address is free; gives the reason if it isn't. */
async function emailRefusal(emailAddress: string): Promise<string | undefined> {
  try {
    const { data } = await registrationRequest((context) =>
      client.query({ query: CHECK_EMAIL_DUPLICATE, variables: { emailAddress }, fetchPolicy: 'network-only', context }),
    );
    return data?.checkEmailDuplicate?.isExisting ? 'Email already exists' : undefined;
  } catch (failure) {
    const message = errorText(failure);
    showToast(`Error ${message}`);
    return message;
  }
}

const rules = zodResolver(profile) as Resolver<ProfileInput, unknown, ProfileValues>;

/** Checks the fields by their rules, and the e-mail address with the backend when it is one of the fields to check. */
export const profileResolver: Resolver<ProfileInput, unknown, ProfileValues> = async (values, context, options) => {
  const result = await rules(values, context, options);
  if (result.errors.email || !options.names?.includes('email')) return result;
  const message = await emailRefusal(values.email.trim());
  return message ? { values: {}, errors: { ...result.errors, email: { type: 'existing-email', message } } } : result;
};
