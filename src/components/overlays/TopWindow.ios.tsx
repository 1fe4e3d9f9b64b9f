import { FullWindowOverlay } from 'react-native-screens';

import type { TopWindowProps } from './TopWindow';

/** iOS shows modal routes above the app's own root: only a window overlay lies above them. */
export function TopWindow({ isNeeded, layer, children }: TopWindowProps) {
  if (layer || !isNeeded) return children;
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
}
