import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/** iOS shows modal routes above the app's own root; only a window overlay lies above them. */
export function TopWindow({ isNeeded, children }: { isNeeded: boolean; children: ReactNode }) {
  return isNeeded ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
  ) : null;
}
