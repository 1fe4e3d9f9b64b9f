import { userStore } from '../../stores/userStore';

let count = 0;

/** Tells one person's time on this phone from the next one's: another number after each sign-out. */
export const session = userStore(() => ({ id: (count += 1) }));
