/*
 * Reads a record's sections into plain lists that the detail views can draw without further
 * checks. The readers go through entriesOf, which evens out the shape of what is stored and gives
 * an empty list for an absent record or section. They then rename fields and fill gaps, so a
 * missing part shows up as blank and doesn't break a screen.
 */
import type { MedicalRecord } from '../../../graphql/medicalRecordQueries';
import { formatDate } from '../../../utils/dates';
import { kbToMb } from '../../../utils/fileUtils';
import { sectionOf } from '../../../utils/medicalRecords';

type Named = { label?: string } | null;

/** The shapes that sections hold. Doctors' programs write them: any part may be missing. */
type Entries = {
  referral: { referTo?: string; remarks?: string };
  diagnostics: { _id?: string; diagnostics?: Named; remarks?: string };
  prescription: { _id?: string; medicine?: Named; instruction?: string };
  upload_documents: { _id?: string; name?: string; size?: number; dateSubmitted?: string; uploaded?: boolean; signedUrl?: string };
};

/** A record, as far as it has been read. */
type Known = MedicalRecord | null | undefined;

/** What a section lists; one entry may stand there alone. */
function entriesOf<Kind extends keyof Entries>(record: Known, kind: Kind): Entries[Kind][] {
  const values = sectionOf(record, kind)?.values;
  // A lone value is wrapped as a list of one. This also covers a missing section: undefined
  // becomes [undefined], which the filter empties.
  const list: unknown[] = Array.isArray(values) ? values : [values];
  // The null check is needed because typeof null is "object". Nothing is checked within an entry,
  // so its fields have to be read as possibly missing.
  return list.filter((entry): entry is Entries[Kind] => typeof entry === 'object' && entry !== null);
}

export const referralsOf = (record: Known) => entriesOf(record, 'referral');

/**
 * Missing remarks stay undefined here, whereas prescriptionsOf turns missing instructions into an
 * empty string.
 */
export const labRequestsOf = (record: Known) =>
  entriesOf(record, 'diagnostics').map(({ diagnostics, remarks }) => ({ name: diagnostics?.label ?? '', instructions: remarks }));

export const prescriptionsOf = (record: Known) =>
  entriesOf(record, 'prescription').map(({ medicine, instruction }) => ({ name: medicine?.label ?? '', instructions: instruction ?? '' }));

/**
 * The filter has to run before the map, which takes signedUrl as present. A missing size counts as
 * 0.
 */
export const attachmentsOf = (record: Known) =>
  entriesOf(record, 'upload_documents')
    .filter(({ uploaded, signedUrl }) => uploaded && signedUrl)
    .map(({ name, size, dateSubmitted, signedUrl }) => ({
      name: name ?? '',
      size: `${kbToMb(size ?? 0)}mb`,
      date: formatDate(dateSubmitted, 'MMM D, YYYY'),
      url: signedUrl!,
    }));

export type Attachment = ReturnType<typeof attachmentsOf>[number];

export const isPdf = ({ name, url }: Pick<Attachment, 'name' | 'url'>) => /\.pdf$/i.test(name) || /\.pdf$/i.test(url.split(/[?#]/)[0]);
