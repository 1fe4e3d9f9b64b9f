/*
 * Lets an account read the medical records of its people and opens the documents in them. The list
 * and detail queries go through recordsOf, which refuses patients outside patientsOf. For a PDF,
 * the query first checks that the section belongs to the caller and answers with a link; the GET
 * route then finds that section by its id and has it drawn. pastConsultation goes the other way
 * and rebuilds a booking from the record it left.
 */
import { type Area, type Context, Refusal, Reply, route } from '../area';
import type { Consultation } from '../booking/world';
import { paged, type Paging } from '../paging';
import { world } from '../world';
import { attachedFile, signedDocument } from './documents';
import { type MedicalRecord, medicalRecords, type Section } from './records';

declare module '../world' {
  interface World {
    /** By patient: the holder's externalClientId or a dependent's _id. */
    medicalRecords: Record<string, MedicalRecord[]>;
  }
}

/** The people whose records an account may read: its holder and the holder's dependents. */
const patientsOf = ({ caller: { number, user } }: Pick<Context, 'caller'>): string[] => [user.externalClientId, ...(world.dependents[number] ?? []).map(({ _id }) => _id)];

function recordsOf(userId: string, context: Context): MedicalRecord[] {
  // The id must be the one that records are kept under: for the holder that is externalClientId,
  // not _id. One of the caller's people without records gets an empty list, not a refusal.
  if (!patientsOf(context).includes(userId)) throw new Refusal('These records are not yours.', 403, 'FORBIDDEN');
  return world.medicalRecords[userId] ?? [];
}

/** However many are asked for. */
const MOST = 100;

function page(records: MedicalRecord[], { limit, ...paging }: Paging) {
  // A limit of 250 becomes 100. A missing limit or 0 is passed on as it is, for paged to deal
  // with.
  const { docs, ...rest } = paged(records, { ...paging, limit: limit && Math.min(limit, MOST) }, (record) => record);
  return { data: docs, ...rest };
}

function personBy(patient: string) {
  // Accounts without a profile drop out here, as flatMap flattens the empty list.
  const holders = Object.values(world.accounts).flatMap(({ profile }) => profile ?? []);
  return holders.find(({ externalClientId }) => externalClientId === patient) ?? Object.values(world.dependents).flat().find(({ _id }) => _id === patient);
}

/** A section that has a document, with all that the document names. */
function signedSection(id: string) {
  for (const [patient, records] of Object.entries(world.medicalRecords)) {
    for (const record of records) {
      // A section's id is the record's id and the section's name, such as
      // record-maria-cough-prescription, so the id alone is enough to find it.
      const section = record.children.find(({ _id }) => _id === id);
      if (section) return { record, section, person: personBy(patient) };
    }
  }
  return undefined;
}

/** The consultation that a record came from: over long ago, so the bookings don't hold it any more. */
export function pastConsultation(id: string, context: Pick<Context, 'caller'>): Consultation | undefined {
  const { number, user } = context.caller;
  for (const patient of patientsOf(context)) {
    // For seeded records this is event- and the record's id; keepRecord puts the consultation's
    // real id there.
    const record = world.medicalRecords[patient]?.find(({ context: { appointment } }) => appointment.appointmentId === id);
    if (!record) continue;
    const { startTime, endTime, appointment, author } = record.context;
    // What a record doesn't hold is filled with null or empty values, and the start and end of the
    // visit stand in for the times of creation and update.
    return {
      _id: id,
      owner: number,
      service: appointment.service,
      start: startTime,
      end: endTime,
      createdAt: startTime,
      updatedAt: endTime,
      transactionId: `VC-${record._id}`,
      status: 'completed',
      // Consultations know the holder by another id than records do.
      patientId: patient === user.externalClientId ? user._id : patient,
      doctorId: author.id,
      specializationId: null,
      institutionId: null,
      data: { reason: '', attachments: [], discount: null, medCert: false },
      conferenceData: { meetingId: null, roomUrl: null, chatUrl: null },
      history: [],
    };
  }
  return undefined;
}

type File = { signedUrl: string };

export const records: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getUserMedicalRecordsList: (_, { userId, ...paging }: Paging & { userId: string }, context) => page(recordsOf(userId, context), paging),
      // A section counts even when its list is empty, so a record with an empty prescription is
      // still found under that type.
      getUserMedicalRecordDetailsByType: (_, { userId, recordType, ...paging }: Paging & { userId: string; recordType: string }, context) =>
        page(recordsOf(userId, context).filter(({ children }) => children.some(({ name }) => name === recordType)), paging),
      getUserMedicalRecordDetails: (_, { userId, encounterId }: { userId: string; encounterId: string }, context) =>
        recordsOf(userId, context).find(({ _id }) => _id === encounterId) ?? null,
      getUserMedicalRecordPDF(_, { ehrId }: { ehrId: string }, context) {
        const own = patientsOf(context).flatMap((patient) => recordsOf(patient, context));
        const isOwn = own.some(({ children }) => children.some(({ _id }) => _id === ehrId));
        // A document of somebody else's and one that doesn't exist get the same answer, so it
        // doesn't tell which ids are taken.
        if (!isOwn) throw new Refusal('There is no such document.', 404);
        return { signedUrl: `${context.origin}/records/${ehrId}` };
      },
    },
    MedicalRecordSection: {
      // Only uploaded files hold a path that needs the origin. They are copied, so the stored path
      // stays without it.
      values: ({ name, values }: Section, _, { origin }) =>
        name === 'upload_documents' ? (values as File[]).map((file) => ({ ...file, signedUrl: origin + file.signedUrl })) : values,
    },
  },
  routes: [
    route('GET /records/:id', undefined, async ({ params: { id } }) => {
      // The empty object lets an unknown id be taken apart too; all three are then undefined and
      // the answer is 404.
      const { record, section, person } = signedSection(id) ?? {};
      return record && section && person
        ? new Reply(await signedDocument(record, section, person), 'application/pdf')
        : new Reply('No such document', 'text/plain', 404);
    }),
    route('GET /records/files/:name', undefined, async ({ params: { name } }) => {
      // The router hands over the name as it stands in the path, still encoded: Blood%20count.pdf
      // becomes Blood count.pdf.
      const { bytes, type } = await attachedFile(decodeURIComponent(name));
      return new Reply(bytes, type);
    }),
  ],
  seed: () => ({ medicalRecords: medicalRecords() }),
};
