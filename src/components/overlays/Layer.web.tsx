import { useEffect, useRef } from 'react';

import { backKey } from '../../platform/backKey';
import { useLayer, type LayerProps } from './layers';
import { ModalDialog } from './ModalDialog';
import { ToastHost } from './ToastHost';

export function Layer({ open, children, onBack, motion, label }: LayerProps) {
  const layer = useLayer(open);
  const goBack = useRef(onBack);
  useEffect(() => void (goBack.current = onBack));
  useEffect(() => {
    if (!open) return undefined;
    return backKey.add(() => {
      goBack.current?.();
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
