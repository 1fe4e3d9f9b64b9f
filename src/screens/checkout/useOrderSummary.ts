import { useState } from 'react';

import { idDiscount, usePriceAnswer } from '../../components/checkout/priceAnswer';
import { CONSULTATION_ORDER_SUMMARY, type ConsultationEvent } from '../../graphql/ConsultationQueries';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { planUsages } from '../../services/consultations/planUsages';
import { readEvent } from '../../services/consultations/standing';
import { client } from '../../services/client';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { toAmount } from '../../utils/money';

type Order = Pick<CheckoutParams, 'eventId' | 'medicalCertificate' | 'usageId'> & { event: ConsultationEvent | null | undefined };

type Discounts = {
  voucher: VerifiedVoucher | null;
  card: Pick<UserDocument, '_id' | 'name'> | null;
  /** Takes both off. */
  takeOff: () => void;
};

/**
 * What the consultation costs, in the backend's words: asked again with every discount that comes or goes. The certificate
 * is the one that the doctor reads: another phone may have asked for it, or for none, since this checkout opened.
 */
export function useOrderSummary({ eventId, event, ...opened }: Order, { voucher, card, takeOff }: Discounts) {
  const medicalCertificate = event?.data?.medCert ?? opened.medicalCertificate;
  const [usageId, setUsageId] = useState(opened.usageId);
  // The plan's credit goes with the first question only: a discount takes its place, unless the credit covers all.
  const [isFirst, setIsFirst] = useState(true);
  const [isCovered, setIsCovered] = useState(false);
  const usesCredit = isFirst || isCovered;
  const discount = isCovered ? undefined : idDiscount(card);
  if (isFirst && (voucher || discount)) setIsFirst(false);

  const code = isCovered ? undefined : voucher?.verifyVoucher?.data?.voucher_code;
  const { data, loading, partError, refetch } = useFreshQuery(CONSULTATION_ORDER_SUMMARY, {
    fetchPolicy: 'network-only',
    variables: {
      eventId,
      medicalCertificate,
      ...(usesCredit && usageId != null && { usageId }),
      ...(code && { voucherCode: code, ...(voucher?.bin && { bin: voucher.bin }) }),
      ...discount,
    },
  });

  async function askAgain() {
    const latest = await readEvent(eventId);
    const now = { medicalCertificate: latest?.data?.medCert ?? medicalCertificate };
    // A plan that was bought since the checkout opened covers it as well.
    const found = usageId == null && latest ? await planUsages.of(latest) : undefined;
    if (found == null) return refetch(now);
    const variables = { eventId, ...now, usageId: found };
    const answered = await client.query({ query: CONSULTATION_ORDER_SUMMARY, variables, fetchPolicy: 'network-only' });
    const covers = toAmount(answered.data?.consultationOrderSummary?.totalPayment as string) === 0;
    if (!covers && !isFirst) return refetch(now);
    setUsageId(found);
    setIsCovered(covers);
    if (covers) takeOff();
    return answered;
  }

  const answer = usePriceAnswer(data?.consultationOrderSummary, loading);
  return {
    ...answer,
    /** The plan covers it from the start: nothing else takes anything off. */
    isFree: usesCredit && answer.total !== undefined && answer.total <= 0,
    /** Why the price can't be read with the ID or promo code that is in use. */
    discountFailure: code || discount ? partError : undefined,
    askAgain,
  };
}
