/*
 * Names the doctor screens with the params they take, and maps each name to a function that loads
 * its screen.
 */
import type { StackScreen } from '../../navigation/createStack';
import type { InstitutionRecord, SpecializationRecord } from '../../graphql/doctorRecords';

export type DoctorsParams = {
  Specializations: undefined;
  /** `onDemand`: only doctors who are available now. */
  Specialization: { item: SpecializationRecord; onDemand?: boolean };
  /**
   * Without a specialization the institution's page passes none to its list and leaves the
   * header's description empty.
   */
  Institution: { item: InstitutionRecord; specialization?: SpecializationRecord };
  Favorites: undefined;
};

/**
 * The Record type makes a name without an entry a type error. Each require sits inside its
 * function, so a screen's module is not loaded until getComponent is called.
 */
export const doctorsRoutes: Record<keyof DoctorsParams, StackScreen> = {
  Specializations: {
    getComponent: () => (require('./specializations/Specializations') as typeof import('./specializations/Specializations')).Specializations,
  },
  Specialization: {
    getComponent: () => (require('./specialization/Specialization') as typeof import('./specialization/Specialization')).Specialization,
  },
  Institution: { getComponent: () => (require('./institution/Institution') as typeof import('./institution/Institution')).Institution },
  Favorites: { getComponent: () => (require('./Favorites') as typeof import('./Favorites')).Favorites },
};
