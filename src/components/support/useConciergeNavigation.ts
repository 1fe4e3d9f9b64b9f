import { useNavigation } from '@react-navigation/native';

import { useAction } from '../useAction';
import { UserData, VerifyActivePlan } from '../../graphql/SupportQueries';
import { client } from '../../services/client';

/** Whether the person holds the plan that the concierge comes with. */
export async function holdsConciergePlan(): Promise<boolean> {
  const { data: profile } = await client.query({ query: UserData, fetchPolicy: 'network-only' });
  const variables = { planId: 'CONCIERGE_PLAN_30', userId: profile?.fetchUserDataV2?._id } as const;
  const { data } = await client.query({ query: VerifyActivePlan, variables, fetchPolicy: 'network-only' });
  return data?.verifyActivePlan?.status === true;
}

/** The way to the concierge, or to the plan that it takes. */
export function useConciergeNavigation() {
  const navigation = useNavigation();
  const { run } = useAction(async () => {
    const holds = await holdsConciergePlan().catch(() => false);
    return () => (holds ? navigation.navigate('ConcierceScreen') : navigation.navigate('ConciergeNav', { screen: 'Availment' }));
  });
  return { conciergeNavigate: run };
}
