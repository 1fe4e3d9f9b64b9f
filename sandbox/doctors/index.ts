/*
 * Joins the doctors area to the backend: its queries, subscriptions, picture routes, first world
 * and reaction to changes. A query passes its arguments to a find function, and the result goes
 * through paged with a function that shapes each record for the caller's origin. Live lists use
 * the same finders again whenever their event arrives, so they show the world of that moment.
 * After a change, the roster is brought up to its new size before subscribers are told.
 */
import { filter, pipe } from 'graphql-yoga';

import { type Area, type Context, Reply, route } from '../area';
import { listen } from '../events';
import { paged, type Paging } from '../paging';
import { signOnColour, signPicture } from '../signs';
import { world } from '../world';
import { institutions, type Institution, signs, type Specialization, specializations } from './catalogue';
import { comeAndGo, currentList, tellOfChanges } from './events';
import {
  doctorBy, findDoctors, findInstitutions, findSpecializations,
  type DoctorFilter, type InstitutionFilter, type SpecializationFilter,
} from './find';
import { portrait } from './portrait';
import { doctorProfile, doctorSummary, institutionRecord, onDemandDoctor, specializationRecord } from './records';
import { type Doctor, staff } from './roster';
import { availableSchedule } from './schedule';

/**
 * Merges this area's keys into the shared World type, so that world.doctors is typed wherever the
 * world is imported. schedule.ts adds takenSlots in the same way, and seed below has to supply
 * both sets.
 */
declare module '../world' {
  interface World {
    specializations: Record<string, Specialization>;
    institutions: Record<string, Institution>;
    doctors: Record<string, Doctor>;
    /** How often, in milliseconds, some doctor becomes available or unavailable; 0: nobody does. */
    doctorsComeAndGo: number;
  }
}

const doctorPage = (args: DoctorFilter & Paging, { origin }: Context) => paged(findDoctors(args), args, (doctor) => doctorSummary(doctor, origin));

const specializationPage = (args: SpecializationFilter & Paging, { origin }: Context) =>
  paged(findSpecializations(args), args, (one) => specializationRecord(one, origin));

/** Live lists of what is on demand are sent whole. */
const WHOLE = { limit: 1000 };

/**
 * Undefined stands for an unknown id and becomes a 404. The routes test the id with && first, so
 * nothing is drawn for a record that does not exist.
 */
const picture = (drawing: string | undefined) => (drawing ? new Reply(drawing, 'image/svg+xml') : new Reply('No such picture', 'text/plain', 404));

export const doctors: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      doctor: (_, { id }: { id: string }, { origin }) => doctorProfile(doctorBy(id), origin),
      getDoctors: (_, args: DoctorFilter & Paging, context) => doctorPage(args, context),
      getFeaturedDoctor(_, { specializationId }: { specializationId: string }) {
        // The highest rating wins, and equals keep their roster order because the sort is stable.
        // It sorts the new array from findDoctors, so the world keeps its order.
        const [best] = findDoctors({ specializationId }).sort((one, other) => other.rating - one.rating);
        // If nobody practises the specialization, best is undefined and so is the doctorId; the
        // query does not fail.
        return { doctorId: best?.id };
      },
      getDoctorAvailableSchedule: (_, { doctorId }: { doctorId: string }) => availableSchedule(doctorBy(doctorId)),
      getSpecializations: (_, args: SpecializationFilter & Paging, context) => specializationPage(args, context),
      getTopSpecializations: (_, __, { origin }) => findSpecializations({ top: true }).map((one) => specializationRecord(one, origin)),
      getInstitutions: (_, args: InstitutionFilter & Paging, { origin }) =>
        paged(findInstitutions(args), args, (one) => institutionRecord(one, origin)),
    },
    Subscription: {
      doctorStatus: {
        // Every status change is published under one name, so the filter is what keeps other
        // doctors' changes from this subscriber.
        subscribe: (_, { doctorId }: { doctorId: string }) =>
          pipe(listen<{ doctorId: string }>('doctorStatus'), filter((event) => event.doctorId === doctorId)),
      },
      doctorsList: { subscribe: (_, args: DoctorFilter & Paging, context) => currentList('doctorsList', () => doctorPage(args, context)) },
      onDemandDoctors: {
        // Takes just the specialization from the arguments; availability is fixed here, and the
        // page size is WHOLE whatever the caller sends.
        subscribe: (_, { specializationId }: DoctorFilter, { origin }) =>
          currentList('onDemandDoctors', () =>
            paged(findDoctors({ specializationId, onDemand: true }), WHOLE, (doctor) => onDemandDoctor(doctor, origin)),
          ),
      },
      onDemandSpecializations: {
        subscribe: (_, __, context) => currentList('onDemandSpecializations', () => specializationPage({ onDemand: true, ...WHOLE }, context)),
      },
    },
  },
  routes: [
    route('GET /pictures/doctors/:id', undefined, ({ params: { id } }) => picture(world.doctors[id] && portrait(id, world.doctors[id].sex))),
    route('GET /pictures/specializations/:id', undefined, ({ params: { id } }) => picture(signs.specializations[id] && signPicture(signs.specializations[id]))),
    route('GET /pictures/institutions/:id', undefined, ({ params: { id } }) => picture(signs.institutions[id] && signOnColour(signs.institutions[id]))),
  ],
  seed() {
    const [fields, houses] = [specializations(), institutions()];
    // staff fills the empty roster it is given and returns it. It reads the numbers and the houses
    // from the same records that go into the world, so the three agree from the start.
    return { specializations: fields, institutions: houses, doctors: staff({}, Object.values(fields), Object.values(houses)), doctorsComeAndGo: 0, takenSlots: {} };
  },
  // The order matters: staffing comes first, so that the comparison at the end sees the final
  // roster and one round of events covers both the patch and the hiring.
  changed(before) {
    // Only specializations whose number changed are staffed again, so a doctor deleted by hand
    // stays away while the number is left alone. Without earlier specializations, each that has a
    // number counts as changed.
    const resized = Object.values(world.specializations).filter(({ _id, doctors: count }) => before.specializations?.[_id]?.doctors !== count);
    staff(world.doctors, resized, Object.values(world.institutions));
    // Restarting the timer on unrelated changes would push the next coming or going further away
    // each time.
    if (before.doctorsComeAndGo !== world.doctorsComeAndGo) comeAndGo();
    // Without an earlier roster there is nothing to compare with, and nobody is told.
    if (before.doctors) tellOfChanges(before);
  },
};
