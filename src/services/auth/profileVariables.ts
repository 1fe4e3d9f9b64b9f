import type { Profile } from '../../stores/RegistrationStore';
import { writeDay } from '../../utils/dates';
import { NotSent } from '../failure';

/** A new account's profile in the backend's words. What is empty stays out. */
export function profileVariables({ firstName, middleName, lastName, nickName, birthdate, suffix, sex, email }: Profile) {
  if (!sex || !birthdate) throw new NotSent(`${sex ? 'Birthday' : 'Sex'} is required`);
  return {
    firstName,
    lastName,
    nickname: nickName,
    birthdate: writeDay(birthdate),
    sex,
    emailAddress: email,
    middleName: middleName || undefined,
    suffix: suffix || undefined,
  };
}
