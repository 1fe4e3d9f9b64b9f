/*
 * While Home is focused, looks again and again for a consultation that was begun, and shows an
 * alert that leads to it. Looking goes on only as long as begunConsultations.isDue() holds and
 * patience lasts; each return of focus starts a new run with full patience.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { ActivityEvent } from '../../graphql/ActivityQueries';
import { showAlert } from '../../platform/alert';
import { begunConsultations } from '../../services/consultations/begun';
import { kindOf } from '../../services/consultations/services';
import { wait } from '../../utils/wait';

const PAUSE = 10_000;
/** A payment that takes longer is looked at again when the person comes back to Home. */
const PATIENCE = 5 * 60_000;

/** Says that a consultation is paid and waits, once in each run of the app, and leads to it. */
export function useBegunConsultations(): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  // As an effect event it can use the current navigation without being a dependency, so only a
  // change of focus restarts the search.
  const tell = useEffectEvent(({ _id: eventId, service }: ActivityEvent) => {
    const isForLater = kindOf(service) === 'scheduled';
    showAlert({
      title: isForLater ? 'Your booking is paid' : 'Your consultation is waiting for you',
      message: isForLater ? 'Your payment has gone through.' : 'You have booked it already. Go on to it now, or find it later in Activities.',
      buttons: [
        { text: 'Later', style: 'cancel' },
        { text: isForLater ? 'See my booking' : 'Go on to it', onPress: () => navigation.navigate(isForLater ? 'Booking' : 'TransactionSuccess', { eventId }) },
      ],
    });
  });

  useEffect(() => {
    let isHere = isFocused;
    async function follow() {
      // Only pauses count towards the limit, not the time find() takes: 300,000 / 10,000 allows at
      // most 30 looks. A failed look counts as nothing found, and the next one tries again.
      for (let waited = 0; isHere && begunConsultations.isDue() && waited < PATIENCE; waited += PAUSE) {
        const event = await begunConsultations.find().catch(() => undefined);
        // Focus may have gone during find(). Stopping before know() keeps an event from being
        // marked as known without having been shown.
        if (!isHere) return;
        if (event) {
          begunConsultations.know(event._id);
          return tell(event);
        }
        if (begunConsultations.isDue()) await wait(PAUSE);
      }
    }
    void follow();
    // A run that is in its pause isn't cut short; it ends when the loop next tests isHere.
    return () => void (isHere = false);
  }, [isFocused]);
}
