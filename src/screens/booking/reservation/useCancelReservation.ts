import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { Reservation } from '../../../services/consultations/reservation';

const onItsWay = { title: 'Your earlier reservation is kept', message: 'Your payment for it is still being confirmed. If it goes through, you will find the consultation in Activities; if not, it ends by itself.' };
// A wallet's page that was left can stay open for long: nobody has to wait for it here.
const onPage = { title: 'Your earlier reservation is kept', message: 'You began to pay for it. If you don’t want it any more, please don’t finish that payment: then it ends by itself.' };
const kept = {
  captured: { title: 'This consultation is already paid', message: 'You will find it in Activities.' },
  awaited: onItsWay,
  inDoubt: onItsWay,
  page: onPage,
  pageOver: onPage,
};

/** Asks whether to let the held reservation go, and does it. The reason to ask tells what follows. */
export function useCancelReservation<Reason>(onCancelled: (reason: Reason) => void) {
  const [asked, setAsked] = useState<Reason>();
  const cancel = useAction(
    async (reason: Reason) => {
      const end = await Reservation.cancel();
      return () => {
        if (end !== 'gone') showAlert(kept[end]);
        onCancelled(reason);
      };
    },
    { onFailure: () => showAlert({ title: 'Cancel Failed.', message: 'Please try again.' }) },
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
