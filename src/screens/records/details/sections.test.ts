/*
 * Checks the readers that turn a record's loosely shaped sections into lists for the screens, and
 * the test for PDFs. Records are built from plain objects, so each case states just the section
 * values it is about.
 */
import type { MedicalRecord } from '../../../graphql/medicalRecordQueries';
import { attachmentsOf, isPdf, labRequestsOf, prescriptionsOf, referralsOf } from './sections';

/**
 * Each key becomes a child section of that name with the given values. The cast goes through
 * unknown because the object has just the fields that the readers need.
 */
const recordWith = (sections: Record<string, unknown>) =>
  ({ _id: 'record', children: Object.entries(sections).map(([name, values]) => ({ _id: name, name, type: 'json', values })), context: null }) as unknown as MedicalRecord;

it('reads what doctors’ programs write, in either shape and with parts missing', () => {
  const record = recordWith({
    referral: { referTo: 'Cardiology', remarks: 'Heart murmur' },
    diagnostics: [{ _id: '1', diagnostics: { label: 'Urinalysis' } }],
    prescription: [{ _id: '1', medicine: null }, null, { _id: '2', medicine: { label: 'Cetirizine' }, instruction: 'At night' }],
    upload_documents: [
      { name: 'a.jpg', size: 1250, dateSubmitted: '2026-01-01T20:00:00.000Z', uploaded: true, signedUrl: 'https://files/a.jpg?key=1' },
      { name: 'b.jpg', size: 2000, uploaded: false, signedUrl: 'https://files/b.jpg' },
    ],
  });
  // A section that holds one object instead of a list comes back as a list of one.
  expect(referralsOf(record)).toEqual([{ referTo: 'Cardiology', remarks: 'Heart murmur' }]);
  expect(labRequestsOf(record)).toEqual([{ name: 'Urinalysis', instructions: undefined }]);
  // Three entries go in and two come out: the null entry is dropped, while the one whose medicine
  // is null stays with a blank name.
  expect(prescriptionsOf(record)).toEqual([{ name: '', instructions: '' }, { name: 'Cetirizine', instructions: 'At night' }]);
  // The second file is left out since it isn't uploaded. A size of 1250 reads as 1.25mb, and 20:00
  // UTC on 1 January is expected as Jan 2, the day in zones four or more hours ahead.
  expect(attachmentsOf(record)).toEqual([{ name: 'a.jpg', size: '1.25mb', date: 'Jan 2, 2026', url: 'https://files/a.jpg?key=1' }]);
  expect([referralsOf(undefined), attachmentsOf(recordWith({ upload_documents: 'none' }))]).toEqual([[], []]);
});

// The ending counts in any case, in the name or in the address's path. What follows the question
// mark counts neither for nor against.
it.each([
  ['Result.PDF', 'https://files/1', true],
  ['Result', 'https://files/1.pdf?signature=x.jpg', true],
  ['Scan.jpg', 'https://files/1?name=a.pdf', false],
])('%s at %s: a PDF? %s', (name, url, expected) => expect(isPdf({ name, url })).toBe(expected));
