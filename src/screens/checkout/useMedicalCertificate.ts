import { useEffect, useEffectEvent, useRef } from 'react';

import { UPDATE_CONSULTATION_MED_CERT } from '../../graphql/ConsultationEventMutations';
import { showAlert } from '../../platform/alert';
import { client } from '../../services/client';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { errorText } from '../../utils/errorText';

const TITLE = 'Failed to update medical certificate';

/**
 * Notes on the consultation whether a certificate is wanted. Gives the way to make sure of it: the price holds the
 * certificate, so nobody may pay for one that the doctor doesn't know of.
 */
export function useMedicalCertificate({ eventId, medicalCertificate }: CheckoutParams): () => Promise<boolean> {
  const isNoted = useRef(false);

  async function note(): Promise<boolean> {
    if (isNoted.current) return true;
    try {
      await client.mutate({ mutation: UPDATE_CONSULTATION_MED_CERT, variables: { eventId, medCert: medicalCertificate } });
      isNoted.current = true;
    } catch (failure) {
      showAlert({ title: TITLE, message: errorText(failure) });
    }
    return isNoted.current;
  }

  const start = useEffectEvent(() => void note());
  useEffect(() => start(), []);
  return note;
}
