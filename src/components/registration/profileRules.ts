import { zodResolver } from '@hookform/resolvers/zod';
import type { Resolver } from 'react-hook-form';
import { z } from 'zod';

import { isEmailTaken } from '../../services/auth/emailCheck';
import { errorText } from '../../utils/errorText';
import { plainText } from '../../utils/plainText';
import { showToast } from '../overlays/toast';

/** The longest texts. A field takes no more of a name; an e-mail address is never cut, since what is left may be somebody else's. */
export const limits = { name: 40, short: 10, email: 50 } as const;

const plain = z.string().overwrite(plainText);
const text = (max: number, tooLong: string) => plain.max(max, tooLong);

export const EMAIL_TOO_LONG = `Email must be at most ${limits.email} characters`;

const emailRule = (label: string, tooLong: string) =>
  text(limits.email, tooLong)
    .min(1, `${label} is required`)
    .regex(z.regexes.email, 'Invalid format. Please enter valid email address.');

export const ownEmailRule = emailRule('Email', EMAIL_TOO_LONG);

export const profileSchema = z
  .object({
    firstName: text(limits.name, 'First name must be at most 40 characters').min(1, 'First Name is required'),
    middleName: plain,
    lastName: text(limits.name, 'Last name must be at most 40 characters').min(1, 'Last Name is required'),
    nickName: text(limits.short, 'Nickname must be at most 10 characters').min(1, 'Nickname is required'),
    suffix: text(limits.short, 'Suffix must be at most 10 characters'),
    birthdate: z.date('Birthday is required'),
    sex: z.enum(['M', 'F'], 'Sex is required'),
    email: ownEmailRule,
    emailConfirm: emailRule('Confirm email address', 'Confirm email must be at most 50 characters'),
  })
  .refine((values) => values.email === values.emailConfirm, {
    path: ['emailConfirm'],
    message: 'Email address does not match. Please re-enter email.',
    // By default it would wait until every other field is valid.
    when: () => true,
  });

export type ProfileInput = Omit<z.input<typeof profileSchema>, 'birthdate' | 'sex'> & { birthdate?: Date; sex: '' | 'M' | 'F' };
export type ProfileValues = z.output<typeof profileSchema>;

const filled = (max: number) => plain.min(1).max(max);

/** When "Next" can be pressed: every required field is filled in. Whether it holds something valid is checked by the press. */
const complete = z.object({
  firstName: filled(limits.name),
  lastName: filled(limits.name),
  nickName: filled(limits.short),
  suffix: z.string().max(limits.short),
  sex: z.enum(['M', 'F']),
  birthdate: z.date(),
  email: plain.min(1),
  emailConfirm: plain.min(1),
});

export const isComplete = (values: unknown) => complete.safeParse(values).success;

/** Why the account can't have the address, if it can't: the backend's no, or a question that failed. */
async function emailRefusal(address: string, isTaken: typeof isEmailTaken): Promise<string | undefined> {
  try {
    return (await isTaken(address)) ? 'Email already exists' : undefined;
  } catch (failure) {
    const message = errorText(failure);
    showToast(`Error ${message}`);
    return message;
  }
}

const rules = zodResolver(profileSchema) as ProfileResolver;

type ProfileResolver = Resolver<ProfileInput, unknown, ProfileValues>;

/** Checks the fields by their rules, and the e-mail address with the backend when it is one of the fields to check. */
export const profileResolver =
  (isTaken = isEmailTaken): ProfileResolver =>
  async (values, context, options) => {
    const result = await rules(values, context, options);
    if (result.errors.email || !options.names?.includes('email')) return result;
    const message = await emailRefusal(values.email.trim(), isTaken);
    return message ? { values: {}, errors: { ...result.errors, email: { type: 'existing-email', message } } } : result;
  };
