import { storage } from '../../platform/storage';
import { EventStatus } from '../../utils/enumerations';

const KEY = 'roomVisits';
/** Nobody is awaited in a room for longer. */
const LIFE = 24 * 3_600_000;

/** When somebody on this phone came into the room of a consultation, by its id. */
let visits: Record<string, number> = {};

const youngOnes = (all: Record<string, number>) => Object.fromEntries(Object.entries(all).filter(([, at]) => Date.now() - at < LIFE));

export const roomVisits = {
  /** After a restart: phones end apps in the middle of a call. */
  async restore(): Promise<void> {
    visits = { ...JSON.parse((await storage.get(KEY)) ?? '{}'), ...visits };
  },
  add(eventId: string): void {
    visits = { ...youngOnes(visits), [eventId]: Date.now() };
    storage.set(KEY, JSON.stringify(visits)).catch(console.warn);
  },
  /** The ids of all. */
  ids: (): string[] => Object.keys(youngOnes(visits)),
  has: (eventId: string): boolean => eventId in youngOnes(visits),
};

/** Whoever has been in the room hasn't missed the consultation, whatever the backend says: for them it goes on. */
export const asVisited = <Event extends { _id: string; status: string | null }>(event: Event): Event =>
  event.status === EventStatus.PATIENT_NO_SHOW && roomVisits.has(event._id) ? { ...event, status: EventStatus.STARTED } : event;
