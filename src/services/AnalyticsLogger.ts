import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { analytics } from '../platform/analytics';
import { attribution } from '../platform/attribution';
import { client } from './client';

/** An event never fails its caller: an error becomes the result. */
async function quietly(send: () => void): Promise<unknown> {
  try {
    send();
    return undefined;
  } catch (error) {
    return error;
  }
}

function sendBoth(name: string, definition: string) {
  analytics.event(name, { event_definition: definition });
  attribution.event(name, { event: definition });
}

export const logEvent = (name: string, params: Record<string, unknown>) =>
  quietly(() => analytics.event(name, { ...params }));

export const logEventWithDefaultKey = (name: string, definition: string) => quietly(() => sendBoth(name, definition));

/**
 * For events that only count once the app knows its user: none goes out while the profile isn't cached.
 * The user's details stay on the phone.
 */
export const logEventWithUserDetails = (name: string, definition: string) =>
  quietly(() => {
    if (client.readQuery({ query: FETCH_USER_DATA_V2 })?.fetchUserDataV2) sendBoth(name, definition);
  });
