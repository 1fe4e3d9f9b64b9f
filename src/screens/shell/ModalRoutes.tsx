import { useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';

import type { ShellParams } from './routes';

/** A sheet over the current screen that shows whatever its opener hands over. */
export function Modal() {
  const { params } = useRoute<RouteProp<ShellParams, 'Modal'>>();
  return <View style={{ flex: 1, backgroundColor: 'white' }}>{params.content}</View>;
}

/** The same with the screen below still visible, through an optional tint. */
export function TransparentModal() {
  const { params } = useRoute<RouteProp<ShellParams, 'TransparentModal'>>();
  return <View style={{ flex: 1, backgroundColor: params.bgColor || 'transparent' }}>{params.content}</View>;
}
