import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { Reservation } from '../../../services/consultations/reservation';
import { Refused } from '../../../services/failure';

const explain = (failure: unknown) =>
  showAlert({ title: 'Cancel Failed.', message: failure instanceof Refused ? failure.message : 'Please try again.' });

/** Asks whether to let the held reservation go, and does it. The reason to ask tells what follows. */
export function useCancelReservation<Reason>(onCancelled: (reason: Reason) => void) {
  const [asked, setAsked] = useState<Reason>();
  const cancel = useAction(
    async (reason: Reason) => {
      const failure = await Reservation.cancel().catch((error: unknown) => error);
      if (failure && Reservation.store.held) throw failure;
      return () => {
        // It goes its own way, paid or about to be: nobody is kept here for it.
        if (failure) explain(failure);
        onCancelled(reason);
      };
    },
    { onFailure: explain },
  );
  return {
    asked,
    ask: setAsked,
    modal: {
      showModal: asked !== undefined,
      dismissModal: () => setAsked(undefined),
      handleModalClick() {
        setAsked(undefined);
        if (asked !== undefined) void cancel.run(asked);
      },
    },
  };
}
