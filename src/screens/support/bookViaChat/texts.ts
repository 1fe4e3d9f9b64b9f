/**
 * Holds the wording of the booking chats: a welcome notice and a form to fill in for each of three
 * services. welcomeNotice puts a service's parts into blocks and passes each through flowing,
 * which removes line breaks inside sentences. The forms in requestTemplates skip that step and
 * keep their breaks. The service name is the key in both tables, so it must be spelt alike in each
 * and in the chat's subject.
 */
const areas = `📍Serviceable Areas: Metro Manila, Rizal,
Bulacan, Cavite, Tagaytay, Laguna,
Pampanga, and Batangas. Provincial rates may apply.
⏰Accepting bookings from Monday to
Saturday, 7 AM to 11 PM.
🚫The service cannot be used for medical emergencies.
`;

const longConsent = `By continuing with the service, you allow
our medical coordinators to gather all
necessary information needed for the
booking and agree to the following
terms and conditions:`;

const shortConsent = `By continuing, you allow our medical
coordinators to gather all necessary
information needed for the booking and
agree to the following terms and
conditions:`;

/**
 * The numbers at the line starts matter: flowing joins lines only where a letter follows the
 * break, so "fees." moves up behind "platform" while "2." keeps its own line.
 */
const diagnosticsTerms = `1. Subject to mobilization & platform
fees.
2. Excludes definitive diagnosis or
treatment of medical condition
3. Cancellations are subject to fees set
by VeloraMD.`;

const therapyTerms = `1. Rates is per session
2. Limited to sports, musculoskeletal,
orthopedic, cardiopulmonary,
neurological, geriatric, and pediatric
therapy.
3. Cancellations are subject to fees set
by VeloraMD`;

const nursingTerms = `1. The published rate is equivalent to
one 12-hour shift.
2. The service is limited to personal care &
hygiene, companionship & support,
medication management, and
procedural care.
3. Cancellations are subject to fees set
by VeloraMD`;

type Notice = { notice: string; consent: string; terms: string };

/**
 * The keys are plain strings to the compiler, so a lookup may find nothing; welcomeNotice provides
 * for that.
 */
const notices: Record<string, Notice> = {
  Diagnostics: { notice: areas, consent: shortConsent, terms: diagnosticsTerms },
  'Physical Therapy': { notice: areas, consent: shortConsent, terms: therapyTerms },
  'Nursing Care': { notice: areas, consent: longConsent, terms: nursingTerms },
};

/** The notices come in lines of one length, which most phones would break once more: their sentences flow. */
const flowing = (text: string) => text.replace(/(\S)\n(?=[a-z])/gi, '$1 ').trim();

/** What the coordinators of a service greet with, in blocks. */
export function welcomeNotice(service: string): string[] {
  // An unknown service gets empty parts, which the filter drops at the end: two blocks remain, the
  // greeting and the heading, against four for a known service.
  const { notice, consent, terms } = notices[service] ?? { notice: '', consent: '', terms: '' };
  // Consent and terms share one block. The double break between them survives flowing, since
  // neither of its breaks stands between a visible character and a letter. The breaks that end the
  // greeting and the heading are trimmed off.
  return [
    `Hi! Thank you for choosing to book ${service.toLowerCase()} services through VeloraMD! \n`,
    'IMPORTANT NOTICE: \n',
    notice,
    `${consent}\n\n${terms}`,
  ]
    .map(flowing)
    .filter(Boolean);
}

/**
 * The empty line at the end sets this form apart from contactForm, which follows it in the
 * template.
 */
const labForm = `Home Service Appointment or In-Clinic Appointment? -

Type of Laboratory Test/s - 
Testing Location/Address -
Preferred Home Appointment
Schedule -
Special Instructions -

`;

const therapyForm = `Type of Therapy -
Testing Location/Address -
Preferred Home Appointment
Schedule -
Special Instructions -

`;

const contactForm = `Name -
Birthdate -
Sex -
Contact Number -
Email Address - 

`;

/**
 * Takes the place of contactForm for Nursing Care, which asks for more about the patient.
 */
const personalDetails = `Personal Details
- Name of Patient
- Date of Birth
- Sex
- Height and Weight
- Contact Number
- Email Address
- Location/Home Address

`;

const requestDetails = `Request Details
-👩\u200d⚕\uFE0FCare Needed: (Caregiver or Nurse)
-🧑Patient Type: (Newborn, Elderly, etc.)
-📃Service Type: (Personal care and hygiene, assistance with feeding, etc.)
-📅Date/s & Shift/s Needed:
Day (7AM-7PM) or Night (7PM-7AM)
-📝Other notes: (i.e., bedridden).`;

/** What the coordinators need to know, to copy and fill in. */
export const requestTemplates: Record<string, string> = {
  Diagnostics: `What lab services can we help you with today?\n\n${labForm}${contactForm}Kindly send us a photo or scan of your doctor's lab request too!`,
  'Physical Therapy': `What at-home physical therapy services can we help you with today?\n\n${therapyForm}${contactForm}Kindly send us a photo or scan of your doctor's diagnosis too!`,
  'Nursing Care': `For nursing care bookings, kindly provide the following information:\n\n${personalDetails}${requestDetails}`,
};
