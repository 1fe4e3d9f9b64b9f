import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { ActivityEvent } from '../../../graphql/ActivityQueries';
import type { GetUserActivitiesQuery } from '../../../graphql/ActivityQueries.generated';
import { eventsOf, readVisited } from '../../../services/consultations/listed';
import { within } from '../../../services/failure';
import { wait } from '../../../utils/wait';

/** Nobody looks at an empty list for longer. */
const PATIENCE = 8000;
const PAUSE = 3000;

type Visited = { events?: ActivityEvent[]; /** Why the latest question got no answer; the next one is on its way. */ failure?: unknown };

/** What its patient may go back into, beside what is listed; no events before that is known. */
export function useVisited(data: GetUserActivitiesQuery | undefined): Visited {
  const isFocused = useIsFocused();
  const [{ events, failure }, setVisited] = useState<Visited>({});
  useEffect(() => {
    if (!isFocused) return undefined;
    let isOld = false;
    async function ask(): Promise<void> {
      const read = await within(PATIENCE, readVisited(eventsOf(data))).then((found): Visited => ({ events: found }), (error): Visited => ({ failure: error }));
      if (isOld) return;
      setVisited((last) => ({ ...last, failure: undefined, ...read }));
      if (read.events) return;
      await wait(PAUSE);
      if (!isOld) await ask();
    }
    void ask();
    return () => void (isOld = true);
  }, [isFocused, data]);
  return { events: events?.filter(({ _id }) => !eventsOf(data).some((event) => event._id === _id)), failure };
}
