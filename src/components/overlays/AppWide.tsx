import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import type { ReactNode } from 'react';

/** Around a screen's dialog that must show over any page above the screen, too: it belongs to the app meanwhile. */
export function AppWide({ children }: { children: ReactNode }) {
  return (
    <NavigationContext value={undefined}>
      <NavigationRouteContext value={undefined}>{children}</NavigationRouteContext>
    </NavigationContext>
  );
}
