import { isDeepStrictEqual } from 'node:util';

import { map, pipe } from 'graphql-yoga';

import { listen, publish } from '../events';
import { world, type World } from '../world';
import type { Doctor } from './roster';

/** The area's own events say only that something changed, and each subscriber gets his list; one sent by hand goes out as it is. */
export const currentList = <List>(name: string, list: () => List) => pipe(listen<List | null>(name), map((sent) => sent ?? list()));

/** What the lists show of a doctor; whether he is available now travels by itself. */
const listed = (doctors: Record<string, Doctor>) => Object.values(doctors).map((doctor) => ({ ...doctor, isOnDemand: undefined }));

export function tellOfChanges(before: World): void {
  const changed = Object.values(world.doctors).filter(({ id, isOnDemand }) => before.doctors[id]?.isOnDemand !== isOnDemand);
  for (const { id, isOnDemand } of changed) publish('doctorStatus', { doctorId: id, isOnDemand });
  if (isDeepStrictEqual(before.doctors, world.doctors)) return;
  publish('onDemandSpecializations', null);
  publish('onDemandDoctors', null);
  if (!isDeepStrictEqual(listed(before.doctors), listed(world.doctors))) publish('doctorsList', null);
}

let timer: NodeJS.Timeout | undefined;

/** Lets doctors come and go as often as the world says. */
export function comeAndGo(): void {
  clearInterval(timer);
  if (!world.doctorsComeAndGo) return;
  timer = setInterval(() => {
    const all = Object.values(world.doctors);
    const doctor = all[Math.floor(Math.random() * all.length)];
    if (!doctor) return;
    doctor.isOnDemand = !doctor.isOnDemand;
    publish('doctorStatus', { doctorId: doctor.id, isOnDemand: doctor.isOnDemand });
    publish('onDemandSpecializations', null);
    publish('onDemandDoctors', null);
  }, world.doctorsComeAndGo).unref();
}
