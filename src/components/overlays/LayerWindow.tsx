import { Modal } from 'react-native';

import type { LayerWindowProps } from './layers';

/** A window of its own over the app. */
export function LayerWindow({ open, children, onBack, motion }: LayerWindowProps) {
  return (
    <Modal visible={open} transparent statusBarTranslucent navigationBarTranslucent animationType={motion} onRequestClose={onBack}>
      {children}
    </Modal>
  );
}
