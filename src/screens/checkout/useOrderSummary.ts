import { useState } from 'react';

import { CONSULTATION_ORDER_SUMMARY } from '../../graphql/ConsultationQueries';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { useFreshQuery } from '../../services/live/useFreshQuery';

type Order = Pick<CheckoutParams, 'eventId' | 'medicalCertificate' | 'usageId'>;

type Discounts = { voucher: VerifiedVoucher | null; card: Pick<UserDocument, '_id' | 'name'> | null };

const idDiscount = ({ _id, name }: Pick<UserDocument, '_id' | 'name'>) => {
  if (name === 'pwd_id') return { pwdId: _id };
  return name === 'sc_id' ? { seniorCitizenId: _id } : undefined;
};

/** What the consultation costs, in the backend's words: asked again with every discount that comes or goes. */
export function useOrderSummary({ eventId, medicalCertificate, usageId }: Order, { voucher, card }: Discounts) {
  // The plan's credit goes with the first question only: a discount takes its place.
  const [isFirst, setIsFirst] = useState(true);
  const discount = card ? idDiscount(card) : undefined;
  if (isFirst && (voucher || discount)) setIsFirst(false);

  const code = voucher?.verifyVoucher?.data?.voucher_code;
  const { data, loading, refetch } = useFreshQuery(CONSULTATION_ORDER_SUMMARY, {
    fetchPolicy: 'network-only',
    variables: {
      eventId,
      medicalCertificate,
      ...(isFirst && usageId != null && { usageId }),
      ...(code && { voucherCode: code, ...(voucher.bin && { bin: voucher.bin }) }),
      ...discount,
    },
  });

  // An answer without a total is none.
  const summary = data?.consultationOrderSummary;
  const total = Number.parseFloat(String(summary?.totalPayment));
  const answer = summary && !Number.isNaN(total) ? summary : undefined;
  const [last, setLast] = useState(answer);
  if (answer && answer !== last) setLast(answer);

  const unknown = loading ? ('asking' as const) : ('failed' as const);
  const shown = answer ?? last;
  return {
    price: answer ? ('known' as const) : unknown,
    lines: shown?.breakdown ?? [],
    /** As the backend wrote it. */
    totalText: shown ? String(shown.totalPayment) : undefined,
    total: shown && Number.parseFloat(String(shown.totalPayment)),
    /** The plan covers it from the start: nothing else takes anything off. */
    isFree: isFirst && answer !== undefined && total <= 0,
    askAgain: refetch,
  };
}
