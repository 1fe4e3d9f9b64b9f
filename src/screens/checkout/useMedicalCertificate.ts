import { useEffect, useEffectEvent } from 'react';

import { UPDATE_CONSULTATION_MED_CERT } from '../../graphql/ConsultationEventMutations';
import { showAlert } from '../../platform/alert';
import { client } from '../../services/client';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { errorText } from '../../utils/errorText';

/**
 * Notes on the consultation whether a certificate is wanted. Gives the way to make sure of it before each payment: the
 * price holds the certificate, so nobody may pay for one that the doctor doesn't know of, and another phone may have
 * noted something else since.
 */
export function useMedicalCertificate({ eventId, medicalCertificate }: CheckoutParams): () => Promise<boolean> {
  async function note(): Promise<boolean> {
    try {
      await client.mutate({ mutation: UPDATE_CONSULTATION_MED_CERT, variables: { eventId, medCert: medicalCertificate } });
      return true;
    } catch (failure) {
      showAlert({ title: 'Failed to update medical certificate', message: errorText(failure) });
      return false;
    }
  }

  const start = useEffectEvent(() => void note());
  useEffect(() => start(), []);
  return note;
}
