import { Colors } from '../../assets/colors';
import { useAction } from '../useAction';

/** What a `RefreshControl` needs to ask again for whoever pulls the page down. A failure is told. */
export function usePull(refresh: (() => Promise<unknown>) | undefined) {
  const { run, busy } = useAction(async () => void (await refresh?.()), { spinner: false });
  return { refreshing: busy !== false, onRefresh: run, colors: [Colors.primary], tintColor: Colors.primary };
}
