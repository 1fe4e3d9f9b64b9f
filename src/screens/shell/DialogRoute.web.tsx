import type { ReactNode } from 'react';

import { useLayer } from '../../components/overlays/layers';
import { ModalDialog } from '../../components/overlays/ModalDialog';
import { ToastHost } from '../../components/overlays/ToastHost';
import { useIsCovered } from '../../navigation/useIsCovered';

/** A browser's dialogs lie above the whole page: what a dialog route shows needs one too, to lie above a sheet. A page above the route hides it. */
export function DialogRoute({ children }: { children: ReactNode }) {
  const isCovered = useIsCovered();
  const layer = useLayer(!isCovered);
  return (
    <ModalDialog open hidden={isCovered}>
      {children}
      <ToastHost layer={layer} />
    </ModalDialog>
  );
}
