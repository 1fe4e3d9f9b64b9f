import { useEffect, useEffectEvent } from 'react';

import { UPDATE_CONSULTATION_MED_CERT } from '../../graphql/ConsultationEventMutations';
import { showAlert } from '../../platform/alert';
import { client } from '../../services/client';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { errorText } from '../../utils/errorText';

/** The latest note on each consultation. */
const notes = new Map<string, Promise<unknown>>();

/** One after another: a slow one would undo what was noted after it. */
function note(eventId: string, medCert: boolean): Promise<unknown> {
  const send = () => client.mutate({ mutation: UPDATE_CONSULTATION_MED_CERT, variables: { eventId, medCert } });
  const sent = (notes.get(eventId) ?? Promise.resolve()).then(send, send);
  notes.set(eventId, sent);
  return sent;
}

/**
 * Notes on the consultation whether a certificate is wanted. Gives the way to make sure of it when a payment starts: the
 * price holds the certificate, so nobody may pay for one that the doctor doesn't know of, and another phone may have
 * noted something else since. Not before: what another phone is paying for keeps its own.
 */
export function useMedicalCertificate({ eventId, medicalCertificate }: CheckoutParams): () => Promise<unknown> {
  const start = useEffectEvent(() => {
    note(eventId, medicalCertificate).catch((failure) => showAlert({ title: 'Failed to update medical certificate', message: errorText(failure) }));
  });
  useEffect(() => start(), []);
  return () => note(eventId, medicalCertificate);
}
