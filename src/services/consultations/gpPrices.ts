/*
 * Asks what whoever is on duty offers for one service, and turns an offer into the form that the
 * booking works with. The hook hands on the request's state and `refetch`; the conversion only
 * renames `amount` and `description`, adds the service's name and marks the offer as enabled.
 */
import type { OnDemandConsultationService } from '../../graphql/ConsultationQueries.generated';
import { GET_ON_DEMAND_CONSULTATION_GP_PRICES, type OnDemandGPPrice } from '../../graphql/ConsultationQueries';
import { useAskedAhead } from '../askedAhead';
import { useFreshQuery } from '../live/useFreshQuery';
import { useUntilKnown } from '../live/useUntilKnown';
import type { ConsultService } from './services';

/** What whoever is on duty offers, and for how much. */
export function useGpPrices(service: OnDemandConsultationService) {
  const variables = { service };
  const fetchPolicy = useAskedAhead(GET_ON_DEMAND_CONSULTATION_GP_PRICES, variables, 'network-only');
  const request = useFreshQuery(GET_ON_DEMAND_CONSULTATION_GP_PRICES, { variables, fetchPolicy });
  useUntilKnown(request);
  const { data, loading, error, refetch } = request;
  // A null answer becomes undefined, so a caller has a single value to test for prices that aren't
  // there.
  return { prices: data?.onDemandConsultationGPPricesV2 ?? undefined, loading, error, refetch };
}

/** An offer as the booking takes it. */
export const toConsultService = ({ amount, description, ...price }: OnDemandGPPrice, serviceName: ConsultService['serviceName']): ConsultService => ({
  ...price,
  price: amount,
  descriptions: description,
  enabled: true,
  serviceName,
});
