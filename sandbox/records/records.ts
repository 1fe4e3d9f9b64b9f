/*
 * Defines the shape of a medical record and makes the records, both the seeded ones and those that
 * a finished consultation leaves. All are built by record(), which turns an age in days and a map
 * of sections into the full shape. keepRecord then puts in the real appointment and adds the
 * result to the patient's list in the world. Times are counted back from now(), so the seeded
 * records have the same age whenever the world is seeded.
 */
import type { Consultation } from '../booking/world';
import { now, world } from '../world';

/**
 * The shape of values depends on the name: plain text for chief_complaint, a list for
 * prescription, an object with a purpose for certifications. Whoever reads it has to cast by name.
 */
export type Section = { _id: string; name: string; type: string; values: unknown };

export type MedicalRecord = {
  _id: string;
  uuid: string;
  children: Section[];
  context: {
    _id: string;
    /**
     * pastConsultation takes id as the doctorId, and signed documents print the name and
     * prcNumber.
     */
    author: { _id: string; id: string; firstName: string; middleName?: string; lastName: string; specializations: string[]; prcNumber: string };
    healthCareFacility: { _id: string; name: string; alias: string };
    /**
     * The link back to the booking: pastConsultation finds a record by appointmentId.
     */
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

/**
 * Also the author of records that name none. The ids are left out here because record() makes
 * them.
 */
const chua = { firstName: 'Emilio', middleName: 'R', lastName: 'Chua', specializations: ['Family Medicine'], prcNumber: '0102345' };
const abdul = { firstName: 'Sofia', lastName: 'Abdul', specializations: ['Dermatology'], prcNumber: '0113456' };
const ramos = { firstName: 'Teresa', middleName: 'M', lastName: 'Ramos', specializations: ['Pediatrics'], prcNumber: '0098812' };

/**
 * The keys of sections become the section names, and their order is the order of the children.
 */
type Given = { id: string; daysAgo: number; author?: Omit<MedicalRecord['context']['author'], '_id' | 'id'>; sections: Record<string, unknown> };

function record({ id, daysAgo, author = chua, sections }: Given): MedicalRecord {
  // Minutes after the start of the visit. daysAgo may be a fraction: a visit that began 36 hours
  // ago is 1.5 days old, which leads back to its start.
  const at = (minutes: number) => new Date(now() - daysAgo * DAY + minutes * MINUTE).toISOString();
  // Gives doctor-chua for Chua. The author is spread after these ids, so an author who brings ids
  // of their own keeps them.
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

/**
 * The ids need not be unique across records, as rx-1 is used again and again. The label sits in an
 * object of its own, where signedDocument looks for it.
 */
const medicine = (id: string, label: string, instruction?: string) => ({ _id: id, medicine: { label }, instruction });
const test = (id: string, label: string, remarks?: string) => ({ _id: id, diagnostics: { label }, remarks });
/**
 * The name is encoded because it may hold spaces: Blood count.pdf gives
 * /records/files/Blood%20count.pdf. The path has no origin, which the resolver of the section's
 * values adds.
 */
const file = (id: string, name: string, size: number, uploaded = true) => ({
  _id: id, name, size, uploaded,
  dateSubmitted: new Date(now() - 7 * DAY).toISOString(),
  signedUrl: `/records/files/${encodeURIComponent(name)}`,
});

/** What a consultation leaves once it is over: the record, with a prescription, and the certificate that was asked for. */
export function keepRecord({ _id, owner, patientId, doctorId, service, start, data }: Consultation): void {
  // Needed only to recognise the holder. A dependent's id doesn't match the profile and is used
  // unchanged, as records of dependents are kept under their _id.
  const profile = world.accounts[owner]?.profile;
  // Consultations know the holder by another id than records do.
  const patient = patientId === profile?._id ? profile.externalClientId : patientId;
  // For an unknown doctor this is undefined, and so is the author below; record() then falls back
  // to its default author.
  const doctor = world.doctors[doctorId];
  // The id comes from the consultation, so the sections get ids that can be told apart from those
  // of other visits. Without medCert, the spread adds no certifications, and there is no
  // certificate to open.
  const kept = record({
    id: `record-${_id}`,
    daysAgo: (now() - Date.parse(start)) / DAY,
    author: doctor && { ...doctor, specializations: doctor.specializationIds.map((id) => world.specializations[id].alias), prcNumber: '0123456' },
    sections: {
      chief_complaint: data.reason || 'Consultation',
      diagnosis: 'Acute tonsillitis',
      plan_remarks: 'Plenty of fluids, and the antibiotic for the full seven days.',
      prescription: [medicine('rx-1', 'Amoxicillin 500 mg capsule', 'One capsule every 8 hours for 7 days')],
      ...(data.medCert && { certifications: { purpose: 'Unfit for work for two days' } }),
    },
  });
  // record() has filled in an invented event id and a fixed service. Unless both are replaced,
  // pastConsultation can't find this visit by the consultation's id.
  Object.assign(kept.context.appointment, { appointmentId: _id, service });
  // The newest goes first, as in the seeded lists, and a patient's first record creates the list.
  // A second call for the same consultation would add a second record.
  (world.medicalRecords[patient] ??= []).unshift(kept);
}

/** A file that goes back years: more than one page of a list. */
const earlier: [daysAgo: number, complaint: string, diagnosis: string, medicine?: string][] = [
  [132, 'Sore throat and hoarse voice', 'Acute pharyngitis', 'Ibuprofen 200 mg tablet'],
  [171, 'Pain in the lower back after lifting', 'Lumbar strain'],
  [214, 'Burning stomach after meals', 'Gastritis', 'Omeprazole 20 mg capsule'],
  [260, 'Yearly check-up', 'No findings'],
  [305, 'Red, itching eyes', 'Allergic conjunctivitis', 'Olopatadine eye drops'],
  [349, 'Dizzy when getting up', 'Low blood pressure'],
  [402, 'Twisted ankle', 'Ankle sprain, first degree'],
  [466, 'Headache behind the forehead', 'Sinusitis', 'Cetirizine 10 mg tablet'],
  [530, 'Loose stools since yesterday', 'Viral gastroenteritis'],
  [611, 'Wrist hurts while typing', 'Tendinitis'],
];

/** By patient. */
export const medicalRecords = (): Record<string, MedicalRecord[]> => ({
  'client-maria': [
    record({
      id: 'record-maria-cough',
      daysAgo: 6,
      sections: {
        chief_complaint: 'Cough and fever for three days',
        diagnosis: 'Acute bronchitis',
        plan_remarks: 'Rest, plenty of fluids, and the antibiotic for the full seven days.',
        referral: [{ referTo: 'Pulmonology', remarks: 'If the cough lasts longer than three weeks.' }],
        diagnostics: [test('lab-1', 'Complete blood count', 'No fasting needed'), test('lab-2', 'Chest X-ray, front view')],
        prescription: [
          medicine('rx-1', 'Amoxicillin 500 mg capsule', 'One capsule every 8 hours for 7 days'),
          medicine('rx-2', 'Paracetamol 500 mg tablet', 'One tablet every 6 hours when there is fever'),
        ],
        upload_documents: [file('file-1', 'Chest X-ray.svg', 1250), file('file-2', 'Blood count.pdf', 84), file('file-3', 'Not sent.jpg', 300, false)],
        certifications: { purpose: 'Fit to work after two days of rest' },
      },
    }),
    record({
      id: 'record-maria-rash',
      daysAgo: 70,
      author: abdul,
      sections: {
        chief_complaint: 'Itchy rash on both arms',
        diagnosis: 'Contact dermatitis',
        referral: { referTo: 'Allergology', remarks: 'Patch test.' },
        prescription: [],
      },
    }),
    ...earlier.map(([daysAgo, complaint, diagnosis, label]) =>
      record({
        id: `record-maria-${daysAgo}`,
        daysAgo,
        sections: { chief_complaint: complaint, diagnosis, ...(label && { prescription: [medicine('rx-1', label, 'As discussed')] }) },
      }),
    ),
  ],
  'dependent-lucas': [
    record({
      id: 'record-lucas-asthma',
      daysAgo: 12,
      sections: {
        chief_complaint: 'Wheezing at night',
        diagnosis: 'Mild asthma',
        prescription: [medicine('rx-1', 'Salbutamol 2.5 mg nebule', 'One nebule when he wheezes, at most every 4 hours')],
      },
    }),
    record({
      id: 'record-lucas-ear',
      daysAgo: 33,
      author: ramos,
      sections: {
        chief_complaint: 'Ear pain after swimming',
        diagnosis: 'Otitis externa',
        plan_remarks: 'Keep the ear dry for ten days.',
        prescription: [medicine('rx-1', 'Ciprofloxacin ear drops 0.3 %', 'Three drops in the left ear, twice a day for 7 days')],
        certifications: { purpose: 'Excused from swimming class for ten days' },
      },
    }),
  ],
});
