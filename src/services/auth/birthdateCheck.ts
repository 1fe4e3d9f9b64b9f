import { checkBirthdate } from '../birthdate';
import { registrationRequest } from './registrationRequest';

/** The backend's word on whether a person born then may have an account; for somebody who has none yet. */
export const checkNewBirthdate = (birthdate: Date) => registrationRequest((context) => checkBirthdate(birthdate, 'PRIMARY', context));
