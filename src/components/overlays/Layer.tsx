import { useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { LoadingStore } from '../../stores/LoadingStore';
import { DialogBack, useLayer, type LayerProps } from './layers';
import { LayerWindow } from './LayerWindow';
import { LoadingModal } from './LoadingModal';
import { SheetProvider } from './Sheet';
import { ToastHost } from './ToastHost';

/** A window over the whole screen: every dialog is drawn in one. Sheets that open from a dialog lie in its window too. */
export function Layer({ open, children, onBack, motion = 'fade' }: LayerProps) {
  const layer = useLayer(open);
  const [closers] = useState<(() => void)[]>([]);

  function goBack() {
    if (LoadingStore.store.isOpen) return;
    (closers.at(-1) ?? onBack)?.();
  }

  return (
    <LayerWindow open={open} motion={motion} onBack={goBack}>
      <GestureHandlerRootView style={{ flex: 1 }} accessibilityViewIsModal>
        <DialogBack value={closers}>
          <SheetProvider>{children}</SheetProvider>
        </DialogBack>
        <LoadingModal layer={layer} />
        <ToastHost layer={layer} />
      </GestureHandlerRootView>
    </LayerWindow>
  );
}
