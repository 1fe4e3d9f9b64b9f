import { type ConsultationEvent, GET_ON_DEMAND_CONSULTATION_GP_PRICES } from '../../graphql/ConsultationQueries';
import { storage } from '../../platform/storage';
import { client } from '../client';
import { orNone } from '../failure';
import { kindOf } from './services';

type Usage = [eventId: string, usageId: number];

const KEY = 'consultationPlanUsages';
/** A reservation before these has run out long ago. */
const MOST = 20;

const read = async (): Promise<Usage[]> => JSON.parse((await storage.get(KEY)) ?? '[]');

/** What the plan covers at this moment, such as one that was bought after the reservation. */
async function findUsage({ service, conferenceData }: ConsultationEvent): Promise<number | null | undefined> {
  if (kindOf(service) !== 'general') return undefined;
  const variables = { service: 'CONSULT_NOW' } as const;
  const answer = await client.query({ query: GET_ON_DEMAND_CONSULTATION_GP_PRICES, variables, fetchPolicy: 'network-only' }).catch(orNone);
  const isIt = ({ type, roomType }: { type: string | null; roomType: string | null }) => type === service && roomType === conferenceData?.meetingId;
  return answer?.data?.onDemandConsultationGPPricesV2?.find(isIt)?.usageId;
}

/**
 * By which usage of the plan a reserved consultation is covered. The backend doesn't tell it with the consultation: who
 * paid later, from the activities, would pay for what the plan holds.
 */
export const planUsages = {
  async of(event: ConsultationEvent): Promise<number | null | undefined> {
    const kept = (await read().catch(() => [])).find(([id]) => id === event._id);
    return kept ? kept[1] : findUsage(event);
  },
  add: async (eventId: string, usageId: number): Promise<void> => storage.set(KEY, JSON.stringify([[eventId, usageId], ...(await read())].slice(0, MOST))),
  forget: (): Promise<void> => storage.remove(KEY),
};
