import { resetTo } from '../../navigation/navigationRef';
import { useGoBack } from './useGoBack';

/** Where a link may lead back to: screens that show without anything handed over. */
const ways = ['Dashboard', 'Profile', 'Subscriptions'] as const;

/** Back to the screen that a link has named, when it is one of these; else one step. Home lies below it: its own arrow leads there. */
export function useLinkedBack(back: string | undefined): () => void {
  const goBack = useGoBack();
  const way = ways.find((name) => name === back);
  return () => {
    if (!way) goBack();
    else if (way === 'Dashboard') resetTo(way);
    else resetTo('Dashboard', way);
  };
}
