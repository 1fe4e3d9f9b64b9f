import { userStore } from './userStore';

export type AddedPerson = {
  /** Absent while nobody knows whether the person was added. */
  _id?: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  relationship: string;
  birthdate: string;
};

const store = userStore<{ latest?: AddedPerson }>(() => ({}));

/** Who was added to the family last: a form that has led there goes on with them, whatever its list shows by then. */
export const AddedPersonStore = {
  store,
  note: (latest?: AddedPerson): void => void (store.latest = latest),
};
