import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { useIsCovered } from '../../navigation/useIsCovered';
import { backKey } from '../../platform/backKey';
import { useLayer, type LayerProps } from './layers';
import { ModalDialog } from './ModalDialog';
import { ToastHost } from './ToastHost';

/** Belongs to its screen: a page that opens above hides it, and it is there again on the way back. */
export function Layer({ open, children, onBack, motion, label }: LayerProps) {
  const isCovered = useIsCovered();
  const isShown = open && !isCovered;
  const layer = useLayer(isShown);
  const navigation = use(NavigationContext);
  const goBack = useEffectEvent(() => {
    // Under a dialog route the key belongs to that.
    if (navigation && !navigation.isFocused()) return false;
    onBack?.();
    return true;
  });
  useEffect(() => (isShown ? backKey.add(() => goBack()) : undefined), [isShown]);

  return (
    <ModalDialog open={open} hidden={isCovered} motion={motion} label={label}>
      {children}
      <ToastHost layer={layer} />
    </ModalDialog>
  );
}
