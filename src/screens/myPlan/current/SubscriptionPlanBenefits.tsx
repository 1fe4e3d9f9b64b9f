/*
 * Fetches the benefits of one subscription and draws each as a row with its remaining credits. The
 * data is read from the network on opening and again on each return to the page, with placeholders
 * or a failure message in place of the rows until there is something to show.
 */
import { View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { SegmentsLoading } from '../../../components/plans/SegmentsLoading';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Text } from '../../../components/Text';
import { useOnReturn } from '../../../components/useOnReturn';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { type SubscriptionBenefit, SUBSCRIPTION_PLAN_BENEFITS } from '../graphql/benefitQueries';
import { PerkRow } from './PerkRow';

type Named = { benefit?: string | { benefit?: string } } | null | undefined;

/**
 * The details come in several shapes: { benefit: 'X' } and { benefit: { benefit: 'X' } } both give
 * 'X', and anything missing on the way gives an empty string.
 */
function nameOf({ benefitDetails }: SubscriptionBenefit): string {
  const name = (benefitDetails as Named)?.benefit;
  return (typeof name === 'string' ? name : name?.benefit) ?? '';
}

function Credits({ maxCredits, remainingCredits }: SubscriptionBenefit) {
  // Zero, null and undefined all mean that there is no count to show. This comes before the test
  // for negatives, which stand for no limit. With 10 at most and 3 left the row reads "3 /10", and
  // a missing remainder reads as 0.
  if (!maxCredits) return null;
  if (maxCredits < 0) return <Text font="Gilroy-Bold">Unlimited</Text>;
  return (
    <Text font="Gilroy-Bold" size="2xl" color={Colors.primary}>
      {remainingCredits ?? 0}{' '}
      <Text size="sm" color={Colors.secondaryBlack}>
        /{maxCredits}
      </Text>
    </Text>
  );
}

/** What the plan brings, and how much of it is left. */
export function SubscriptionPlanBenefits({ id, length }: { id: number; length: number }) {
  const { data, loading, error, refetch } = useFreshQuery(SUBSCRIPTION_PLAN_BENEFITS, { variables: { subscriptionId: id }, fetchPolicy: 'network-only' });
  // A consultation in between has taken a credit.
  useOnReturn(() => void refetch().catch(() => undefined));
  // The parent passes the length from the plan's own benefits, so the placeholders take up about
  // the room of the rows to come.
  if (loading) return <View style={{ paddingTop: 10 }}>{Array.from({ length }, (_, index) => <SegmentsLoading key={index} />)}</View>;
  if (error) return <ListFailure error={error} refresh={refetch} />;
  return data?.subscriptionBenefits?.map((benefit) => <PerkRow key={benefit.id} name={nameOf(benefit)} right={<Credits {...benefit} />} />);
}
