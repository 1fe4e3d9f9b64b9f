import { useEffect, useEffectEvent } from 'react';

import { backKey } from '../../platform/backKey';
import { useLayer, type LayerProps } from './layers';
import { ModalDialog } from './ModalDialog';
import { ToastHost } from './ToastHost';

export function Layer({ open, children, onBack, motion, label }: LayerProps) {
  const layer = useLayer(open);
  const goBack = useEffectEvent(() => onBack?.());
  useEffect(() => {
    if (!open) return undefined;
    return backKey.add(() => {
      goBack();
      return true;
    });
  }, [open]);

  return (
    <ModalDialog open={open} motion={motion} label={label}>
      {children}
      <ToastHost layer={layer} />
    </ModalDialog>
  );
}
