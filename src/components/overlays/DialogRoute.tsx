import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaProvider, useSafeAreaFrame } from 'react-native-safe-area-context';

import { RouteTop } from '../layout/KeyboardAvoidingWrapper';

/**
 * What a dialog route shows. Phones draw the route above the screen below and its sheets by themselves; an iPhone draws
 * "Modal" as a sheet, which begins below the status bar.
 */
export const DialogRoute = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider>
    <Placed>{children}</Placed>
  </SafeAreaProvider>
);

function Placed({ children }: { children: ReactNode }) {
  const top = useWindowDimensions().height - useSafeAreaFrame().height;
  return <RouteTop value={Math.max(0, top)}>{children}</RouteTop>;
}
