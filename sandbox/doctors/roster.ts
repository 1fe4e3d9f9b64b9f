/*
 * Makes up the doctors of the sandbox and keeps their number in step with what the specializations
 * ask for. staff counts the doctors of a field, lets the surplus go and calls hire for those that
 * are lacking. hire draws a whole person from one sequence of chances that starts from the
 * doctor's id, and services goes on with that same sequence. The order of the draws is therefore
 * part of the result: an extra one changes everything drawn after it.
 */
import { chanceOf, pick } from '../chance';
import type { Institution, Specialization } from './catalogue';

/**
 * One thing a doctor sells. The price is text, in whole pesos rounded to tens; commission is a
 * share, 0.2 being a fifth.
 */
export type Service = { type: string; alias: string; description: string; price: string; unit: string; enabled: boolean; commission: number };

export type Doctor = {
  id: string;
  firstName: string;
  middleName: string;
  lastName: string;
  prefix: string;
  suffix: string;
  sex: 'M' | 'F';
  about: string;
  experience: string;
  isOnDemand: boolean;
  languages: string[];
  /**
   * Zero means not rated yet and goes with an empty list of reviews; otherwise hire gives 4 to 5,
   * with one decimal.
   */
  rating: number;
  reviews: { customerName: string; signedUrl: string | null; rating: number; review: string }[];
  /**
   * Weekly hours by English day name, with times as "08:00" in Philippine time. A day that is not
   * listed is a day off.
   */
  schedules: { day: string; start: string; end: string }[];
  services: Service[];
  /** A path on this server, or an address. */
  signedUrl: string | null;
  /**
   * The first is the main one: it decides whom the doctor counts for and what his prices are filed
   * under. Keep it in front when adding others.
   */
  specializationIds: string[];
  /**
   * May be empty, for a doctor who belongs to no house.
   */
  institutionIds: string[];
};

const women = ['Maria Luisa', 'Angelica', 'Kristine', 'Rowena', 'Patricia', 'Jasmine', 'Carmela', 'Liza', 'Bianca', 'Imelda', 'Teresita', 'Hannah', 'Grace', 'Isabel', 'Camille', 'Aisha', 'Divina', 'Melanie', 'Sofia', 'Corazon'];
const men = ['Jose Miguel', 'Paolo', 'Ramon', 'Emilio', 'Rafael', 'Antonio', 'Gabriel', 'Noel', 'Vicente', 'Marco', 'Ernesto', 'Daniel', 'Joaquin', 'Renato', 'Carlo', 'Benigno', 'Luis', 'Andres', 'Francis', 'Omar'];
const families = ['Santos', 'Reyes', 'Cruz', 'Bautista', 'Ocampo', 'Garcia', 'Mendoza', 'Torres', 'Villanueva', 'Ramos', 'Aquino', 'Navarro', 'Salazar', 'Mercado', 'Castillo', 'Lim', 'Tan', 'Dizon', 'Pascual', 'Soriano', 'Valdez', 'Domingo', 'Magbanua', 'Abdul', 'Ignacio', 'Fernandez', 'Chua', 'Evangelista', 'Padilla', 'Lacson'];
const places = ['Manila', 'Cebu', 'Davao', 'Iloilo', 'Baguio'];
const tongues = ['Cebuano', 'Ilocano', 'Hiligaynon', 'Kapampangan', 'Chinese', 'Spanish'];
const praise = [
  'Listens well and explains everything in plain words.',
  'Very kind to my mother, and quick to answer.',
  'Clear advice, and a follow-up the next day.',
  'Calm and thorough. I would come back.',
];
/**
 * The spelling has to equal the long English weekday names that schedule.ts compares with, or the
 * day gets no slots.
 */
const week = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** Specializations whose doctors also practise general internal medicine. */
const internists = ['cardiology', 'nephrology', 'pulmonology'];

function services(price: number, chance: () => number): Service[] {
  // Rounds to tens: at a price of 450 the chat costs half, 225, which is 22.5 tens, rounded to 23
  // and written as "230".
  const service = (type: string, alias: string, description: string, share: number, enabled = true): Service => ({
    type, alias, description, price: String(Math.round((price * share) / 10) * 10), unit: 'PHP', enabled, commission: 0.2,
  });
  return [
    service('scheduled_video', 'Video consultation', 'Talk by video at the time you choose', 1),
    service('on_demand_chat', 'Chat now', 'Send your questions and get answers within minutes', 0.5, chance() < 0.75),
    service('on_demand_video_specialist', 'Video now', 'Talk by video as soon as the doctor accepts', 1.3),
    service('med_cert', 'Medical certificate', 'For school or work, after a consultation', 0.3, chance() < 0.5),
  ];
}

function hire(specialization: Specialization, number: number, institutions: Institution[]): Doctor {
  const id = `${specialization._id}-${number}`;
  // Starting from the id makes a doctor independent of who was hired before him.
  const chance = chanceOf(id);
  const sex = chance() < 0.55 ? 'F' : 'M';
  const years = 4 + Math.floor(chance() * 30);
  const [firstName, middleName, lastName] = [pick(chance, sex === 'F' ? women : men), pick(chance, families), pick(chance, families)];
  // Judged by the main specialization alone: a cardiologist is not placed in a house merely
  // because it offers internal medicine.
  const houses = institutions.filter(({ specializationIds }) => specializationIds.includes(specialization._id));
  // About one in eight is unrated. For the others a draw of 0.47 gives 4.47, rounded to 4.5; from
  // 4.8 on a doctor counts as top in findDoctors.
  const rating = chance() < 0.12 ? 0 : Math.round((4 + chance()) * 10) / 10;
  // Opening falls between 8 and 13, and closing four hours later or half an hour more, so 17:30 at
  // the latest. The closing hour thus has two digits without padding, while the opening hour needs
  // it.
  const opens = 8 + Math.floor(chance() * 6);
  return {
    id,
    firstName,
    middleName,
    lastName,
    sex,
    prefix: 'Dr.',
    suffix: sex === 'M' && chance() < 0.1 ? 'Jr., MD' : 'MD',
    about: `${specialization.alias} from ${pick(chance, places)}, with ${years} years of practice. ${sex === 'F' ? 'She' : 'He'} takes time to explain what is going on and what helps.`,
    experience: `${years} years`,
    isOnDemand: chance() < 0.35,
    languages: ['English', 'Filipino', ...(chance() < 0.5 ? [pick(chance, tongues)] : [])],
    rating,
    reviews: rating ? [{ customerName: pick(chance, women), signedUrl: null, rating: Math.round(rating), review: pick(chance, praise) }] : [],
    schedules: week
      .filter(() => chance() < 0.55)
      .map((day) => ({ day, start: `${String(opens).padStart(2, '0')}:00`, end: `${opens + 4}:${chance() < 0.5 ? '30' : '00'}` })),
    services: services(400 + Math.floor(chance() * 14) * 50, chance),
    signedUrl: chance() < 0.06 ? null : `/pictures/doctors/${id}`,
    specializationIds: [specialization._id, ...(internists.includes(specialization._id) ? ['internal-medicine'] : [])],
    institutionIds: houses.filter(() => chance() < 0.35).map(({ _id }) => _id),
  };
}

/**
 * Keyed by the doctor's own id; staff deletes and looks up by it, so key and id must agree.
 */
type Roster = Record<string, Doctor>;

/** Lets doctors join and leave until each specialization has as many as it says. Those who stay keep all that is theirs. */
export function staff(doctors: Roster, specializations: Specialization[], institutions: Institution[]): Roster {
  for (const specialization of specializations) {
    // Counts main specializations only. With the catalogue's numbers, internal medicine has 18
    // doctors of its own, yet a search finds 36, with 9 cardiologists, 4 nephrologists and 5
    // pulmonologists.
    const own = Object.values(doctors).filter(({ specializationIds }) => specializationIds[0] === specialization._id);
    // Those latest in the roster go first: with 12 doctors and a wanted number of 10, the last two
    // leave. If there is no surplus the slice is empty.
    for (const { id } of own.slice(specialization.doctors)) delete doctors[id];
    // The number tries ids from 1 upwards while count follows how many there are, and the two can
    // differ. If doctors 1 and 3 are left and three are wanted, 1 is skipped and 2 is hired.
    for (let number = 1, count = own.length; count < specialization.doctors; number++) {
      const id = `${specialization._id}-${number}`;
      if (doctors[id]) continue;
      doctors[id] = hire(specialization, number, institutions);
      count++;
    }
  }
  // The same object that came in, changed in place; the caller may ignore the result when it
  // already holds the roster.
  return doctors;
}
