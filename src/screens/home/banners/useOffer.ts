import { useAction } from '../../../components/useAction';
import type { OnDemandGPPrice } from '../../../graphql/ConsultationQueries';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { useGpPrices } from '../../../services/consultations/gpPrices';

type Offer = {
  service: Parameters<typeof useGpPrices>[0];
  isIt: (price: OnDemandGPPrice) => boolean;
  /** Tells of each press. */
  event: Parameters<typeof logEventWithUserDetails>;
  /** Takes the offer; nothing where the backend has answered without it. */
  open: (offer: OnDemandGPPrice | undefined) => void;
};

/** What a banner's button sells. Where that couldn't be read, a press asks again first. */
export function useOffer({ service, isIt, event, open }: Offer) {
  const { prices, loading, refetch } = useGpPrices(service);
  const { run: press } = useAction(
    async () => {
      void logEventWithUserDetails(...event);
      const answer = prices ?? (await refetch()).data?.onDemandConsultationGPPricesV2;
      return () => open(answer?.find(isIt));
    },
    { spinner: !prices },
  );
  return { offer: prices?.find(isIt), loading, press };
}
