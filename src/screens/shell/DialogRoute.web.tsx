import type { ReactNode } from 'react';

import { useLayer } from '../../components/overlays/layers';
import { ModalDialog } from '../../components/overlays/ModalDialog';
import { ToastHost } from '../../components/overlays/ToastHost';

/** A browser's dialogs lie above the whole page: what a dialog route shows needs one too, to lie above a sheet. */
export function DialogRoute({ children }: { children: ReactNode }) {
  const layer = useLayer(true);
  return (
    <ModalDialog open>
      {children}
      <ToastHost layer={layer} />
    </ModalDialog>
  );
}
