import { View } from 'react-native';

import { DialogRoute } from '../../components/overlays/DialogRoute';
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
