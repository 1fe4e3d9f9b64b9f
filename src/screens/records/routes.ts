import type { StackScreen } from '../../navigation/createStack';
import type { RecordDetailTab } from './details/HealthRecordDetails';

/** Patients go by the holder's `externalClientId` or a dependent's `_id`. */
type RecordOf = { userId: string; encounterId: string; title?: string };

export type RecordsParams = {
  Encounters: undefined;
  /** `index`: the part of the record that shows first. */
  HealthRecordDetails: RecordOf & { index?: RecordDetailTab };
  Prescription: RecordOf & { isFromCheckout?: boolean };
  /** `isPicked`: a PDF that the person picked and that still lies on the phone. No address from outside may lead there. */
  AttachmentViewer: { imageUrl: string; title: string; isPicked?: boolean };
  Dependents: undefined;
  DependentEncounters: { userId: string };
  DependentProfile: { _id: string };
  /** `_id`: the dependent to edit. */
  DependentsForm: { state: 'Add' } | { state: 'Edit'; _id: string };
};

export const recordsRoutes: Record<keyof RecordsParams, StackScreen> = {
  Encounters: { getComponent: () => (require('./lists/Encounters') as typeof import('./lists/Encounters')).Encounters },
  HealthRecordDetails: { getComponent: () => (require('./details/HealthRecordDetails') as typeof import('./details/HealthRecordDetails')).HealthRecordDetails },
  Prescription: { getComponent: () => (require('./details/PrescriptionScreen') as typeof import('./details/PrescriptionScreen')).PrescriptionScreen },
  AttachmentViewer: { getComponent: () => (require('./details/AttachmentViewer') as typeof import('./details/AttachmentViewer')).AttachmentViewer },
  Dependents: { getComponent: () => (require('./dependents/Dependents') as typeof import('./dependents/Dependents')).Dependents },
  DependentEncounters: { getComponent: () => (require('./dependents/DependentEncounters') as typeof import('./dependents/DependentEncounters')).DependentEncounters },
  DependentProfile: { getComponent: () => (require('./dependents/DependentProfile') as typeof import('./dependents/DependentProfile')).DependentProfile },
  DependentsForm: { getComponent: () => (require('./dependents/DependentsForm') as typeof import('./dependents/DependentsForm')).DependentsForm },
};
