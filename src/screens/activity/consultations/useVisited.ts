import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { ActivityEvent } from '../../../graphql/ActivityQueries';
import type { GetUserActivitiesQuery } from '../../../graphql/ActivityQueries.generated';
import { eventsOf, readVisited } from '../../../services/consultations/listed';

/** What its patient may go back into, beside what is listed; nothing before that is known. */
export function useVisited(data: GetUserActivitiesQuery | undefined): ActivityEvent[] | undefined {
  const isFocused = useIsFocused();
  const [visited, setVisited] = useState<ActivityEvent[]>();
  useEffect(() => {
    if (!isFocused) return undefined;
    let isOld = false;
    readVisited(eventsOf(data))
      .catch((failure) => void console.warn(failure))
      .then((events) => isOld || setVisited((last) => events ?? last ?? []));
    return () => void (isOld = true);
  }, [isFocused, data]);
  return visited?.filter(({ _id }) => !eventsOf(data).some((event) => event._id === _id));
}
