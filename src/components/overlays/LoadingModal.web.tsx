import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { backKey } from '../../platform/backKey';
import { LoadingStore } from '../../stores/openStores';
import { LoadingSpinner } from './LoadingSpinner';
import { ModalDialog } from './ModalDialog';

/** The spinner over the whole app. */
export function LoadingModal() {
  const { isOpen } = useSnapshot(LoadingStore.store);
  useEffect(() => (isOpen ? backKey.add(() => true) : undefined), [isOpen]);
  return (
    <ModalDialog open={isOpen} label="Loading">
      <LoadingSpinner />
    </ModalDialog>
  );
}
