import { now } from '../world';

type Section = { _id: string; name: string; type: string; values: unknown };

export type MedicalRecord = {
  _id: string;
  uuid: string;
  children: Section[];
  context: {
    _id: string;
    author: { _id: string; id: string; firstName: string; middleName?: string; lastName: string; specializations: string[]; prcNumber: string };
    healthCareFacility: { _id: string; name: string; alias: string };
    appointment: { appointmentId: string; service: string };
    commitTime: string;
    startTime: string;
    endTime: string;
    encounterNanoid: string;
    patientVisitType: string;
  };
};

const DAY = 24 * 3_600_000;
const MINUTE = 60_000;

type Given = { id: string; daysAgo: number; author: Omit<MedicalRecord['context']['author'], '_id' | 'id'>; sections: Record<string, unknown> };

export function record({ id, daysAgo, author, sections }: Given): MedicalRecord {
  const at = (minutes: number) => new Date(now() - daysAgo * DAY + minutes * MINUTE).toISOString();
  const doctor = `doctor-${author.lastName.toLowerCase()}`;
  return {
    _id: id,
    uuid: `uuid-${id}`,
    children: Object.entries(sections).map(([name, values]) => ({ _id: `${id}-${name}`, name, type: 'json', values })),
    context: {
      _id: `context-${id}`,
      author: { _id: doctor, id: doctor, ...author },
      healthCareFacility: { _id: 'veloramd', name: 'veloramd', alias: 'VeloraMD' },
      appointment: { appointmentId: `event-${id}`, service: 'scheduled_video' },
      startTime: at(0),
      endTime: at(15),
      commitTime: at(20),
      encounterNanoid: id,
      patientVisitType: 'virtual',
    },
  };
}

const medicine = (id: string, label: string, instruction?: string) => ({ _id: id, medicine: { label }, instruction });

/** By patient. */
export const medicalRecords = (): Record<string, MedicalRecord[]> => ({
  'client-maria': [
    record({
      id: 'record-maria-cough',
      daysAgo: 6,
      author: { firstName: 'Emilio', middleName: 'R', lastName: 'Chua', specializations: ['Family Medicine'], prcNumber: '0102345' },
      sections: {
        chief_complaint: 'Cough and fever for three days',
        diagnosis: 'Acute bronchitis',
        plan_remarks: 'Rest, plenty of fluids, and the antibiotic for the full seven days.',
        prescription: [
          medicine('rx-1', 'Amoxicillin 500 mg capsule', 'One capsule every 8 hours for 7 days'),
          medicine('rx-2', 'Paracetamol 500 mg tablet', 'One tablet every 6 hours when there is fever'),
        ],
      },
    }),
    record({
      id: 'record-maria-rash',
      daysAgo: 70,
      author: { firstName: 'Sofia', lastName: 'Abdul', specializations: ['Dermatology'], prcNumber: '0113456' },
      sections: { chief_complaint: 'Itchy rash on both arms', diagnosis: 'Contact dermatitis' },
    }),
  ],
  'dependent-lucas': [
    record({
      id: 'record-lucas-asthma',
      daysAgo: 12,
      author: { firstName: 'Emilio', middleName: 'R', lastName: 'Chua', specializations: ['Family Medicine'], prcNumber: '0102345' },
      sections: {
        chief_complaint: 'Wheezing at night',
        diagnosis: 'Mild asthma',
        prescription: [medicine('rx-1', 'Salbutamol 2.5 mg nebule', 'One nebule when he wheezes, at most every 4 hours')],
      },
    }),
  ],
});
