import { keptList } from './keptList';

/** A reservation before these has run out long ago. */
const { read, add, forget } = keptList<[eventId: string, usageId: number]>('consultationPlanUsages', 20);

/**
 * By which usage of the plan a reserved consultation is covered. The backend doesn't tell it with the consultation: who
 * paid later, from the activities, would pay for what the plan holds.
 */
export const planUsages = {
  of: async (eventId: string): Promise<number | undefined> => (await read()).find(([id]) => id === eventId)?.[1],
  add: (eventId: string, usageId: number): Promise<void> => add([eventId, usageId]),
  forget,
};
