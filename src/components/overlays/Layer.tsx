import { View } from 'react-native';

import { LoadingStore } from '../../stores/openStores';
import { useLayer, type LayerProps } from './layers';
import { LayerWindow } from './LayerWindow';
import { LoadingModal } from './LoadingModal';
import { ToastHost } from './ToastHost';

/** A window over the whole screen: every dialog is drawn in one. */
export function Layer({ open, children, onBack, motion = 'fade' }: LayerProps) {
  const layer = useLayer(open);
  const goBack = () => void (LoadingStore.store.isOpen || onBack?.());
  return (
    <LayerWindow open={open} motion={motion} onBack={goBack}>
      <View style={{ flex: 1 }} accessibilityViewIsModal>
        {children}
        <LoadingModal layer={layer} />
        <ToastHost layer={layer} />
      </View>
    </LayerWindow>
  );
}
