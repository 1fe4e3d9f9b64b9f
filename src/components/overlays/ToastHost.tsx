import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSnapshot } from 'valtio';

import { space } from '../../assets/tokens';
import { useIsOnTop } from './layers';
import { ToastStore } from './toastStore';
import { TopWindow } from './TopWindow';

/** Where toasts appear: one at the root, and one in every dialog. Taps go through to what lies below. */
export function ToastHost({ layer }: { layer?: string }) {
  const { top } = useSafeAreaInsets();
  const onTop = useIsOnTop(layer);
  const { shown } = useSnapshot(ToastStore.store);
  const toasts = onTop ? shown : [];
  return (
    <TopWindow isNeeded={toasts.length > 0} layer={layer}>
      <View role="status" style={[styles.host, { top: top + space(2) }]}>
        {toasts.map(({ id, body }) => (
          <Animated.View key={id} entering={FadeInUp.duration(220)} exiting={FadeOut.duration(200)} style={styles.toast}>
            {body}
          </Animated.View>
        ))}
      </View>
    </TopWindow>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: space(4), right: space(4), zIndex: 1, alignItems: 'center', pointerEvents: 'none' },
  toast: { maxWidth: '100%', marginBottom: space(5) },
});
