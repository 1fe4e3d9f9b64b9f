import { resetTo } from '../../navigation/navigationRef';
import { useGoBack } from './useGoBack';

/** Where a link may lead back to: screens that show without anything handed over. */
const ways = ['Dashboard', 'Profile', 'Subscriptions'] as const;

/** Back to the screen that a link has named, when it is one of these; else one step. */
export function useLinkedBack(back: string | undefined): () => void {
  const goBack = useGoBack();
  const way = ways.find((name) => name === back);
  return () => (way ? resetTo(way) : goBack());
}
