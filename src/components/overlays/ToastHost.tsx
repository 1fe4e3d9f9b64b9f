/*
 * Draws the store's toasts in whichever host lies on top, below the safe area's upper edge. The
 * other hosts get an empty list, so a toast isn't shown twice.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSnapshot } from 'valtio';

import { space } from '../../assets/tokens';
import { useIsOnTop } from './layers';
import { ToastFrame } from './ToastFrame';
import { ToastStore } from './toastStore';
import { TopWindow } from './TopWindow';

/** Where toasts appear: one at the root, and one in every dialog. Taps go through to what lies below. */
export function ToastHost({ layer }: { layer?: string }) {
  const { top } = useSafeAreaInsets();
  const onTop = useIsOnTop(layer);
  const { shown } = useSnapshot(ToastStore.store);
  // With dialogs a and b open in that order, only b's host draws. With none open the last layer is
  // undefined, which matches the root's missing name.
  const toasts = onTop ? shown : [];
  return (
    <TopWindow isNeeded={toasts.length > 0} layer={layer}>
      <View role="status" style={[styles.host, { top: top + space(2) }]}>
        {toasts.map(({ id, body }) => (
          <ToastFrame key={id}>{body}</ToastFrame>
        ))}
      </View>
    </TopWindow>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: space(4), right: space(4), zIndex: 1, alignItems: 'center', pointerEvents: 'none' },
});
