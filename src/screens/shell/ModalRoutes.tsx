import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { BaseScreen } from '../../components/BaseScreen';
import { draw } from '../../components/piece';
import { useParams } from '../../navigation/useParams';
import { DialogRoute } from './DialogRoute';

/** iOS draws these routes outside the app's own view, a sheet from below the status bar: their pages have edges of their own. */
const Ground = ({ color, children }: { color: string; children: ReactNode }) => (
  <DialogRoute>
    <SafeAreaProvider style={{ backgroundColor: color }}>{children}</SafeAreaProvider>
  </DialogRoute>
);

/** A sheet over the current screen that shows whatever its opener hands over. */
export function Modal() {
  const params = useParams('Modal');
  return <Ground color="white">{params.content}</Ground>;
}

/** The same with the screen below still visible, through an optional tint. */
export function TransparentModal() {
  const params = useParams('TransparentModal');
  return <Ground color={params.bgColor || 'transparent'}>{params.content}</Ground>;
}

/** A whole page that its opener hands over: how a purchase or a plan ended. */
export function SubscriptionSnapshots() {
  const { Content } = useParams('SubscriptionTransactionSnapshot');
  return <BaseScreen>{draw(Content)}</BaseScreen>;
}
