// Consultations as they travel.
import { isoNow, world } from '../world';
import { type Consultation, isOnDemand, type Paid } from './world';

const GENERAL = { _id: 'general-practice', name: 'general-practice', alias: 'General Practitioner' };

function patientOf({ owner, patientId }: Consultation) {
  // The order matters: current dependents first, then former ones, so that an old consultation
  // keeps its patient's name after the dependent has left the list. What matches neither is taken
  // to be the account holder.
  const person = world.dependents[owner]?.find(({ _id }) => _id === patientId) ?? world.formerDependents[patientId] ?? world.accounts[owner].profile;
  return { id: patientId, name: `${person?.firstName} ${person?.lastName}`, birthdate: person?.birthdate, sex: person?.sex };
}

/**
 * Builds a new object and copies conferenceData into another, so adding the names and dates leaves
 * the stored consultation unchanged. openRoom relies on requestBy and requestTo from here for the
 * chat's members.
 */
export function eventRecord(event: Consultation) {
  const { doctorId, specializationId, institutionId, start, end, conferenceData } = event;
  const doctor = world.doctors[doctorId];
  return {
    ...event,
    specialization: specializationId ? { ...world.specializations[specializationId], _id: specializationId } : GENERAL,
    requestBy: patientOf(event),
    requestTo: { id: doctorId, doctorName: doctor ? `${doctor.firstName} ${doctor.lastName}` : 'VeloraMD', institutionId },
    conferenceData: { ...conferenceData, startDate: start, endDate: end },
  };
}

/**
 * The payment's own lines and amount are used rather than a fresh pricing, so later changes to
 * fees or vouchers don't alter the receipt. A doctor who isn't in the list leaves `doctor`
 * undefined.
 */
export function snapshot(event: Consultation, { amount, method, paymentId, lines, at }: Paid) {
  const { _id, transactionId, doctorId, service, start } = event;
  const doctor = world.doctors[doctorId];
  return {
    __typename: isOnDemand(event) ? 'OnDemandConsultationSnapShot' : 'ScheduledConsultationSnapShot',
    _id: `snapshot-${_id}`,
    paymentDetails: { amount: { value: amount, currency: 'PHP' }, paymentReferenceId: paymentId, method },
    transactionDetails: { transactionId },
    classification: service,
    createdAt: at,
    updatedAt: isoNow(),
    doctor: doctor && { id: doctor.id, firstname: doctor.firstName, lastname: doctor.lastName, middlename: doctor.middleName, degree: doctor.suffix },
    scheduleDate: start,
    breakdown: lines.map(({ alias, type, value, discount }) => ({ name: alias, type, value: value.toFixed(2), discount })),
  };
}
