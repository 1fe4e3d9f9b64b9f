import { createContext, use, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { LoadingStore } from '../../stores/LoadingStore';
import { dim } from '../overlays/Centered';
import { useBackGuard } from '../overlays/useBackGuard';

const Hold = createContext<() => () => void>(() => () => undefined);

/** Holds the page that calls it until the function is called that this one gives. `useAction` does it for whatever saves. */
export const useHold = () => use(Hold);

/** Stands around each page. Nobody leaves a page that is held, or changes anything on it, however long that takes. */
export function PageHold({ children }: { children: ReactNode }) {
  const [holders, setHolders] = useState(0);
  const [hold] = useState(() => () => {
    Keyboard.dismiss();
    setHolders((now) => now + 1);
    return () => setHolders((now) => now - 1);
  });
  const isHeld = holders > 0;
  return (
    <Hold value={hold}>
      {/* Screen readers and, in browsers, keys reach what lies under the cover, too. */}
      <View style={styles.page} accessibilityElementsHidden={isHeld} importantForAccessibility={isHeld ? 'no-hide-descendants' : 'auto'} {...{ inert: isHeld }}>
        {children}
      </View>
      {isHeld && <Cover />}
    </Hold>
  );
}

/** Dims the page unless the app's spinner does, which may go before the work is over. */
function Cover() {
  const { isOpen } = useSnapshot(LoadingStore.store);
  useBackGuard(() => true);
  return <View role="progressbar" aria-label="Saving" accessible collapsable={false} style={[StyleSheet.absoluteFill, !isOpen && styles.dim]} />;
}

const styles = StyleSheet.create({ page: { flex: 1 }, dim: { backgroundColor: dim.light } });
