import type { MedicalRecord } from '../graphql/medicalRecordQueries';
import { fullName } from './names';

/** The parts that a doctor leaves in a record; each at most once. */
type SectionName = 'chief_complaint' | 'diagnosis' | 'plan_remarks' | 'referral' | 'diagnostics' | 'prescription' | 'upload_documents' | 'certifications';

export const sectionOf = (record: MedicalRecord | null | undefined, kind: SectionName) => record?.children?.find(({ name }) => name === kind);

/** What a section says in words; nothing for one that isn't there. */
export function wordsOf(record: MedicalRecord | null | undefined, kind: SectionName): string {
  const values = sectionOf(record, kind)?.values;
  return typeof values === 'string' || typeof values === 'number' ? String(values) : '';
}

/** Whether a doctor prescribed something in it: the section alone may be empty. */
export function isPrescribed(record: MedicalRecord): boolean {
  const values = sectionOf(record, 'prescription')?.values;
  return Array.isArray(values) && values.length > 0;
}

/** The doctor who wrote a record. */
export function doctorOf({ context }: MedicalRecord): string {
  const { firstName, middleName, lastName } = context?.author ?? {};
  return fullName(firstName, middleName && `${middleName}.`, lastName);
}
