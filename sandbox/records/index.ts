import { type Area, type Context, Refusal, Reply, route } from '../area';
import { paged, type Paging } from '../paging';
import { world } from '../world';
import { pdf } from './pdf';
import { type MedicalRecord, medicalRecords } from './records';

declare module '../world' {
  interface World {
    /** By patient: the holder's externalClientId or a dependent's _id. */
    medicalRecords: Record<string, MedicalRecord[]>;
  }
}

/** The people whose records an account may read: its holder and the holder's dependents. */
const patientsOf = ({ caller: { number, user } }: Context): string[] => [user.externalClientId, ...(world.dependents[number] ?? []).map(({ _id }) => _id)];

function recordsOf(userId: string, context: Context): MedicalRecord[] {
  if (!patientsOf(context).includes(userId)) throw new Refusal('These records are not yours.', 403, 'FORBIDDEN');
  return world.medicalRecords[userId] ?? [];
}

function page(records: MedicalRecord[], paging: Paging) {
  const { docs, ...rest } = paged(records, paging, (record) => record);
  return { data: docs, ...rest };
}

const sectionBy = (id: string) => Object.values(world.medicalRecords).flat().flatMap(({ children }) => children).find(({ _id }) => _id === id);

export const records: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getUserMedicalRecordsList: (_, { userId, ...paging }: Paging & { userId: string }, context) => page(recordsOf(userId, context), paging),
      getUserMedicalRecordDetailsByType: (_, { userId, recordType, ...paging }: Paging & { userId: string; recordType: string }, context) =>
        page(recordsOf(userId, context).filter(({ children }) => children.some(({ name }) => name === recordType)), paging),
      getUserMedicalRecordDetails: (_, { userId, encounterId }: { userId: string; encounterId: string }, context) =>
        recordsOf(userId, context).find(({ _id }) => _id === encounterId) ?? null,
      getUserMedicalRecordPDF(_, { ehrId }: { ehrId: string }, context) {
        const own = patientsOf(context).flatMap((patient) => recordsOf(patient, context));
        const isOwn = own.some(({ children }) => children.some(({ _id }) => _id === ehrId));
        if (!isOwn) throw new Refusal('There is no such document.', 404);
        return { signedUrl: `${context.origin}/records/${ehrId}` };
      },
    },
  },
  routes: [
    route('GET /records/:id', undefined, ({ params: { id } }) => {
      const section = sectionBy(id);
      return section ? new Reply(pdf(['VeloraMD', section.name, '', ...JSON.stringify(section.values, null, 2).split('\n')]), 'application/pdf') : new Reply('No such document', 'text/plain', 404);
    }),
  ],
  seed: () => ({ medicalRecords: medicalRecords() }),
};
