/**
 * Holds the fixed tables of medical fields and hospitals and turns them into the records that a
 * new world is seeded with, keyed by id. A row's position and id decide much of the result: the
 * position makes a field a top one, and the id leads to the picture path, to what a house offers
 * and to the sign its picture is drawn from. The record builders make new objects on each call,
 * while the signs are worked out once when the module loads. Signs and colours stay out of the
 * records.
 */
export type Specialization = {
  _id: string;
  /**
   * The records built here repeat the id in this field; the readable title is the alias.
   */
  name: string;
  /**
   * The title to show, and the text that searches look through.
   */
  alias: string;
  descriptions: string;
  isArchived: boolean;
  /** A path on this server, or an address. */
  pictureUrl: string | null;
  /** Shown first. */
  top: boolean;
  /** How many doctors practise it; change it and they join or leave. */
  doctors: number;
};

/**
 * A hospital or clinic. Its text is in description, singular, where a specialization has
 * descriptions; the doctor's profile sends both spellings for both kinds.
 */
export type Institution = {
  _id: string;
  name: string;
  alias: string;
  description: string;
  isArchived: boolean;
  pictureUrl: string | null;
  /**
   * Ids of specializations. A newly hired doctor can work here only if his main specialization is
   * among them.
   */
  specializationIds: string[];
};

/** Id, name, doctors, the picture's sign and colour, description. The first eight are the top ones. */
const fields: [id: string, alias: string, doctors: number, sign: string, color: string, descriptions: string][] = [
  ['family-medicine', 'Family Medicine', 24, 'stethoscope', '#377CE3', 'One doctor for the whole family: check-ups, common illnesses, vaccines and advice on when to see a specialist.'],
  ['pediatrics', 'Pediatrics', 16, 'teddy-bear', '#F2994A', 'Care for babies, children and teenagers, from the first check-up and vaccines to fever, rashes and growth.'],
  ['ob-gyn', 'OB-Gynecology', 14, 'human-pregnant', '#E2639B', 'Pregnancy care, family planning and women’s health at every age.'],
  ['dermatology', 'Dermatology', 12, 'face-woman-shimmer', '#C77DDB', 'Skin, hair and nails: acne, eczema, moles and everything that itches.'],
  ['internal-medicine', 'Internal Medicine', 18, 'medical-bag', '#1AAE9F', 'Illnesses of adults, especially where several come together, like high blood pressure and diabetes.'],
  ['cardiology', 'Cardiology', 9, 'heart-pulse', '#D3455B', 'Heart and blood vessels: high blood pressure, chest pain, palpitations and care after a heart attack.'],
  ['psychiatry', 'Psychiatry', 8, 'head-heart', '#6558F5', 'Someone to talk to about low moods, worry, sleep and stress, with treatment where it helps.'],
  ['ent', 'Ear, Nose & Throat', 7, 'ear-hearing', '#219653', 'Hearing, sinuses, tonsils, voice and dizziness.'],
  ['ophthalmology', 'Ophthalmology', 7, 'eye', '#4E9FF7', 'Eyes and sight: red eyes, glasses, cataract and glaucoma.'],
  ['orthopedics', 'Orthopedics', 6, 'bone', '#7F8E97', 'Bones, joints and muscles: sprains, back pain and recovery after a fracture.'],
  ['neurology', 'Neurology', 5, 'brain', '#C77DDB', 'Headaches, numbness, seizures and memory.'],
  ['gastroenterology', 'Gastroenterology', 5, 'stomach', '#F2994A', 'Stomach, liver and digestion.'],
  ['pulmonology', 'Pulmonology', 5, 'lungs', '#4E9FF7', 'Lungs and breathing: asthma, long coughs and sleep apnea.'],
  ['endocrinology', 'Endocrinology', 5, 'dna', '#1AAE9F', 'Diabetes, thyroid and hormones.'],
  ['nephrology', 'Nephrology', 4, 'water', '#377CE3', 'Kidneys and the pressure they keep.'],
  ['urology', 'Urology', 4, 'human-male-child', '#207868', 'The urinary tract of everyone, and men’s health.'],
  ['allergology', 'Allergology', 4, 'allergy', '#F7A325', 'Allergies to food, dust, pollen and medicines.'],
  ['infectious-diseases', 'Infectious Diseases', 3, 'virus', '#D3455B', 'Dengue, tuberculosis, hepatitis and travel vaccines.'],
  ['rheumatology', 'Rheumatology', 3, 'hand-heart', '#E2639B', 'Arthritis, gout and lupus.'],
  ['oncology', 'Oncology', 3, 'ribbon', '#6558F5', 'Cancer care: second opinions, treatment and the time after it.'],
  ['geriatrics', 'Geriatrics', 3, 'human-cane', '#7F8E97', 'Health in later years, for parents and grandparents.'],
  ['nutrition', 'Clinical Nutrition', 4, 'food-apple', '#219653', 'Eating well with diabetes, in pregnancy, for sports or to lose weight.'],
  ['rehabilitation', 'Rehabilitation Medicine', 3, 'run-fast', '#4E9FF7', 'Back to moving after a stroke, an injury or an operation.'],
  ['dentistry', 'Dentistry', 6, 'tooth', '#1AAE9F', 'Toothaches, gums and what can wait until you see a dentist.'],
  ['surgery', 'General Surgery', 0, 'content-cut', '#5B647C', ''],
];

/**
 * Gives a path without a host, so that records do not depend on where the server runs. It has to
 * match the picture routes of this area; records.ts puts the caller's origin in front.
 */
const picture = (kind: string, id: string) => `/pictures/${kind}/${id}`;

/**
 * Whether a specialization is a top one comes from its row number: ent has index 7 and is the last
 * of them, ophthalmology has index 8 and is not. Moving a row or adding one near the start
 * therefore changes what is shown first.
 */
export const specializations = (): Record<string, Specialization> =>
  Object.fromEntries(
    fields.map(([_id, alias, doctors, , , descriptions], index) => [
      _id,
      { _id, name: _id, alias, descriptions, isArchived: false, pictureUrl: picture('specializations', _id), top: index < 8, doctors },
    ]),
  );

/** Id, name, city, the picture's sign and colour. */
const houses: [id: string, alias: string, city: string, sign: string, color: string][] = [
  ['bayview', 'Bayview Medical Center', 'Manila', 'waves', '#1F6FB5'],
  ['san-lorenzo', 'San Lorenzo Hospital', 'Makati', 'hospital-building', '#228B22'],
  ['sampaguita', 'Sampaguita Women’s Clinic', 'Quezon City', 'flower-tulip-outline', '#C2417C'],
  ['kalinga', 'Kalinga Children’s Hospital', 'Pasig', 'human-child', '#E07B1A'],
  ['heart-institute', 'Luzon Heart Institute', 'Quezon City', 'heart-pulse', '#B8283F'],
  ['mabini', 'Mabini General Hospital', 'Batangas City', 'hospital-box', '#0E7C7B'],
  ['cordillera', 'Cordillera Doctors Hospital', 'Baguio City', 'tree', '#2F6B3A'],
  ['visayas-united', 'Visayas United Medical Center', 'Cebu City', 'white-balance-sunny', '#D9912B'],
  ['hiligaynon', 'Hiligaynon Health Center', 'Iloilo City', 'hand-heart', '#6A4BC4'],
  ['durian-city', 'Davao Bay Hospital', 'Davao City', 'leaf', '#3B7F2B'],
  ['clearsight', 'Clearsight Eye and Skin Clinic', 'Taguig', 'eye', '#2B8AC9'],
  ['isla', 'Isla Community Clinic', 'Puerto Princesa', 'medical-bag', '#148F9E'],
];

/** The specialized houses offer these; the others offer most of everything. */
const offers: Record<string, string[]> = {
  sampaguita: ['ob-gyn', 'pediatrics', 'nutrition'],
  kalinga: ['pediatrics', 'allergology', 'dentistry'],
  'heart-institute': ['cardiology', 'internal-medicine', 'rehabilitation'],
  clearsight: ['ophthalmology', 'dermatology'],
  isla: ['family-medicine'],
};

/**
 * Taken from the table, so a new row is offered by the general houses at once: 25 rows less these
 * three leave 22. No specialized house lists the three either, so doctors hired for psychiatry or
 * geriatrics start without an institution.
 */
const general = fields.map(([id]) => id).filter((id) => !['psychiatry', 'geriatrics', 'surgery'].includes(id));

/**
 * The description joins alias and city, as in "Bayview Medical Center, Manila"; the city has no
 * field of its own. Houses without an entry in offers receive the very same general array, so give
 * a house a new array instead of pushing into the one it has, or the others change with it.
 */
export const institutions = (): Record<string, Institution> =>
  Object.fromEntries(
    houses.map(([_id, alias, city]) => [
      _id,
      {
        _id,
        name: _id,
        alias,
        description: `${alias}, ${city}`,
        isArchived: false,
        // One of them never sent a picture.
        pictureUrl: _id === 'isla' ? null : picture('institutions', _id),
        specializationIds: offers[_id] ?? general,
      },
    ]),
  );

/**
 * What a picture is drawn from, as opposed to the pictureUrl where it is fetched.
 */
type Sign = { sign: string; color: string };

/**
 * The picture routes look here by kind and id, not in the world, so a specialization added to a
 * running world has no drawing and its route answers 404. The house isla has a sign although its
 * record carries no picture path.
 */
export const signs: Record<string, Record<string, Sign>> = {
  specializations: Object.fromEntries(fields.map(([id, , , sign, color]) => [id, { sign, color }])),
  institutions: Object.fromEntries(houses.map(([id, , , sign, color]) => [id, { sign, color }])),
};
