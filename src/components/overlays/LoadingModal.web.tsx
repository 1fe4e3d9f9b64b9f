import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { backKey } from '../../platform/backKey';
import { LoadingStore } from '../../stores/LoadingStore';
import { LoadingSpinner } from './LoadingSpinner';
import { ModalDialog } from './ModalDialog';
import { usePresence } from './usePresence';

/** The spinner over the whole app; dialogs need no copy of it here. */
export function LoadingModal(_: { layer?: string }) {
  const { isOpen, look } = useSnapshot(LoadingStore.store);
  // The first screen does without what moves the spinner.
  const isPresent = usePresence(isOpen);
  useEffect(() => (isOpen ? backKey.add(() => true) : undefined), [isOpen]);
  return (
    <ModalDialog open={isOpen} label="Loading">
      {isPresent && <LoadingSpinner look={look} />}
    </ModalDialog>
  );
}
