/*
 * Reserves a consultation and gives the caller a function that leads on, instead of navigating by
 * itself. Where the reservation comes back with one begun before, whichQuestion decides whether to
 * go straight to the checkout, to reserve a second one or to ask first. An answer can lead to a
 * further send, whose own way on is then followed. The id in reserved carries over from one send
 * to the next.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useInFront } from '../../../navigation/useInFront';
import { filledIn } from '../../../services/consultations/checkoutParams';
import { planUsages } from '../../../services/consultations/planUsages';
import { type Another, Reservation } from '../../../services/consultations/reservation';
import { markConsultationRead } from '../../../services/purchases/markRead';
import type { BookingParams } from '../routes';
import { whichQuestion, questions } from './askAboutEarlier';
import { reservationRequest } from './requests';

type Written = { userId: string; reason: string; attachments: Parameters<typeof reservationRequest>[1]['attachments']; medicalCertificate: boolean };

/**
 * May be a promise, since a way on that asks has to wait for the answer.
 */
type WayOn = () => void | Promise<void>;

/** Sends the request for a consultation. */
export function useRequest(params: BookingParams['ChiefComplaint']) {
  const navigation = useNavigation();
  const inFront = useInFront();
  // A running send still sees the value from the render it was called in. The comparison with
  // eventId below is thus with what an earlier send reserved, not with what this one has just set.
  const [reserved, setReserved] = useState<string>();

  /** Gives the way on: to the checkout, or first to a question about one that was begun before. */
  async function send(written: Written, another?: Another): Promise<WayOn> {
    const { medicalCertificate, ...patient } = written;
    const { service, doctorId, specializations, usageId, roomCode = '' } = params;
    const { eventId, begun } = await Reservation.reserve(reservationRequest(params, patient), medicalCertificate, another);
    if (!begun?.isOther) setReserved(eventId);
    // Compared with null so that an id of 0 would count. A failure is logged and doesn't hold up
    // the way to the checkout.
    if (usageId != null) await planUsages.add(eventId, usageId).catch(console.warn);

    // The checkout shows what the earlier consultation holds, if there is one, and not what was
    // just written. Otherwise the attachments become a flat list whether they are null, one or
    // several: null gives [].
    const held = begun ? filledIn(begun.event) : { chiefComplaint: patient.reason, documents: [patient.attachments ?? []].flat(), medicalCertificate };
    const itsService = begun && begun.event.service !== service.type ? { type: begun.event.service } : service;
    const goOn = () => navigation.navigate('Checkout', { eventId, service: itsService, doctorId, usageId, roomCode, ...held, specializations: specializations ?? [] });
    if (!begun) return goOn;

    const { event, money } = begun;
    // A difference in the certificate alone makes it count as another consultation in the question
    // below.
    const hasOtherCertificate = held.medicalCertificate !== medicalCertificate;
    // What is being charged can't give way.
    const isForAnother = event.requestBy?.id !== patient.userId && (eventId !== reserved || money === 'awaited');
    const question = whichQuestion(begun, begun.isOther || hasOtherCertificate, { service: service.type, schedule: params.schedule, isForAnother });
    if (question === 'none') return goOn;
    // No question here: the same request goes out again with an empty Another, and the way on of
    // that second send is returned.
    if (question === 'later') return send(written, {});
    const forWhom = event.requestBy?.id === patient.userId ? '' : `It is for ${event.requestBy?.name ?? 'somebody else'}. `;
    const withCertificate = hasOtherCertificate ? `, ${held.medicalCertificate ? 'with' : 'without'} a medical certificate` : '';
    // Closes the sentence just once. “Cough” gets a full stop after the quotation mark, “Cough.”
    // gets nothing, and with a differing certificate the stop follows that addition.
    const end = withCertificate || !/[.!?]$/.test(held.chiefComplaint) ? `${withCertificate}.` : '';
    return async () => {
      const answer = await questions[question](event, `${forWhom}Its reason is “${held.chiefComplaint}”${end}`);
      if (answer === 'back') goOn();
      // Its checkout doesn't ask about the same again.
      if (answer === 'another' && money === 'captured') await markConsultationRead(event).catch(console.warn);
      // A second one is reserved beside the first if that is paid or the question was 'besides';
      // after 'begun' or 'inDoubt' the new one names the first in insteadOf. 'neither' leaves next
      // false, and nothing happens.
      const next = answer === 'another' && (await send(written, money === 'captured' || question === 'besides' ? {} : { insteadOf: eventId }));
      // Sending takes time, so the way on is followed only if this screen is still in front.
      if (next && (await inFront())) await next();
    };
  }

  return { /** The id of the consultation. */ reserved, send };
}
