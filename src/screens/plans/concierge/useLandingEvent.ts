import { useEffect } from 'react';

import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { logEvent } from '../../../services/AnalyticsLogger';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

const definitions = {
  concierge_signup_page: 'landed on sign up for our concierge page',
  concierge_details_page: 'landed on concierge service summary page',
};

/** Counts who looks at the concierge's plan, once it is sure that it is a person of ours. */
export function useLandingEvent(name: keyof typeof definitions): void {
  const { data } = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-and-network' });
  const isKnown = Boolean(data?.fetchUserDataV2);
  useEffect(() => {
    if (isKnown) logEvent(name, { event_definition: definitions[name] });
  }, [isKnown, name]);
}
