import { View } from 'react-native';

import { BaseScreen } from '../../components/BaseScreen';
import { DialogRoute } from '../../components/overlays/DialogRoute';
import { draw } from '../../components/piece';
import { useParams } from '../../navigation/useParams';

/** A sheet over the current screen that shows whatever its opener hands over. */
export function Modal() {
  const params = useParams('Modal');
  return (
    <DialogRoute>
      <View style={{ flex: 1, backgroundColor: 'white' }}>{params.content}</View>
    </DialogRoute>
  );
}

/** The same with the screen below still visible, through an optional tint. */
export function TransparentModal() {
  const params = useParams('TransparentModal');
  return (
    <DialogRoute>
      <View style={{ flex: 1, backgroundColor: params.bgColor || 'transparent' }}>{params.content}</View>
    </DialogRoute>
  );
}

/** A whole page that its opener hands over: how a purchase or a plan ended. */
export function SubscriptionSnapshots() {
  const { Content } = useParams('SubscriptionTransactionSnapshot');
  return <BaseScreen>{draw(Content)}</BaseScreen>;
}
