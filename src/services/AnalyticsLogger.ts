import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { analytics } from '../platform/analytics';
import { attribution } from '../platform/attribution';
import { client } from './client';

/** An event never fails its caller: an error becomes the result. */
async function quietly(send: () => unknown): Promise<unknown> {
  try {
    return await send();
  } catch (error) {
    return error;
  }
}

/** What one service refuses still reaches the other. */
async function sendBoth(name: string, definition: string): Promise<unknown> {
  const first = quietly(() => analytics.event(name, { event_definition: definition }));
  const second = quietly(() => attribution.event(name, { event: definition }));
  return (await first) ?? second;
}

export const logEvent = (name: string, params: Record<string, unknown>) =>
  quietly(() => analytics.event(name, { ...params }));

export const logEventWithDefaultKey = (name: string, definition: string) => sendBoth(name, definition);

/**
 * For events that only count once the app knows its user: none goes out while the profile isn't cached.
 * The user's details stay on the phone.
 */
export const logEventWithUserDetails = (name: string, definition: string) =>
  quietly(() => (client.readQuery({ query: FETCH_USER_DATA_V2 })?.fetchUserDataV2 ? sendBoth(name, definition) : undefined));
