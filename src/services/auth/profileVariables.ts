import type { Profile } from '../../stores/RegistrationStore';
import { writeDay } from '../../utils/dates';
import { NotSent } from '../failure';

/** A new account's profile in the backend's words. What is empty stays out. */
export function profileVariables({ nickName, birthdate, sex, email, emailConfirm, email2, ...texts }: Profile) {
  if (!sex || !birthdate) throw new NotSent(`${sex ? 'Birthday' : 'Sex'} is required`);
  return {
    ...texts,
    nickname: nickName,
    birthdate: writeDay(birthdate),
    sex,
    emailAddress: email,
    middleName: texts.middleName || undefined,
    suffix: texts.suffix || undefined,
  };
}
