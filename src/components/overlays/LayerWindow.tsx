import { Modal } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { LayerWindowProps } from './layers';

/** A window of its own over the app. It reaches behind the phone's bars, also where the screen that opens it doesn't. */
export function LayerWindow({ open, children, onBack, motion }: LayerWindowProps) {
  return (
    <Modal visible={open} transparent statusBarTranslucent navigationBarTranslucent animationType={motion} onRequestClose={onBack}>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </Modal>
  );
}
