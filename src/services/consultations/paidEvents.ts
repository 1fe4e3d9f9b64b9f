import { keptList } from './keptList';

/** A link to a consultation before these is long past it. */
const { read, add, forget } = keptList<string>('paidConsultations', 50);

/** Consultations that this phone has paid. A doctor may accept one later: its state alone then doesn't tell. */
export const paidEvents = {
  has: async (eventId: string): Promise<boolean> => (await read()).includes(eventId),
  add,
  forget,
};
