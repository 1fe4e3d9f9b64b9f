import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useIsCovered } from '../../navigation/useIsCovered';
import { LoadingStore } from '../../stores/LoadingStore';
import { DialogBack, useLayer, type LayerProps } from './layers';
import { LayerWindow } from './LayerWindow';
import { LoadingModal } from './LoadingModal';
import { SecondTap } from './SecondTap';
import { SheetProvider } from './SheetProvider';
import { ToastHost } from './ToastHost';

/**
 * A window over the whole screen: every dialog is drawn in one. Sheets that open from a dialog lie in its window too.
 * A screen's dialog goes out of sight while another route lies above it.
 */
export function Layer({ open, children, onBack, motion = 'fade' }: LayerProps) {
  const isCovered = useIsCovered({ byDialogs: true });
  const isShown = open && !isCovered;
  const layer = useLayer(isShown);
  const [closers] = useState<(() => void)[]>([]);
  // An iPhone's would stay, and lie over the dialog's buttons.
  useEffect(() => {
    if (isShown) Keyboard.dismiss();
  }, [isShown]);

  function goBack() {
    if (LoadingStore.store.isOpen) return;
    (closers.at(-1) ?? onBack)?.();
  }

  return (
    <LayerWindow open={isShown} motion={motion} onBack={goBack}>
      <GestureHandlerRootView style={{ flex: 1 }} accessibilityViewIsModal>
        {/* The window lies outside the app's own view, and reaches behind the phone's bars where the screen below may not. */}
        <SafeAreaProvider>
          <DialogBack value={closers}>
            <SheetProvider>{children}</SheetProvider>
          </DialogBack>
          {isShown && <SecondTap />}
          <LoadingModal layer={layer} />
          <ToastHost layer={layer} />
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </LayerWindow>
  );
}
