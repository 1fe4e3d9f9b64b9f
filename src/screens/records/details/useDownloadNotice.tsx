import { useState } from 'react';

import { DialogCard } from '../../../components/overlays/DialogCard';
import { useAction } from '../../../components/useAction';
import { handleDownload } from '../../../utils/fileUtils';
import type { SignedDocument } from './useRecord';

/** Signed documents are locked: who takes one away is told what opens it. */
export function useDownloadNotice() {
  const [wanted, want] = useState<SignedDocument>();
  const close = () => want(undefined);

  const { run: onDownload } = useAction(async () => {
    close();
    const address = await wanted?.address();
    return address ? () => handleDownload(address) : undefined;
  });

  return {
    download: want,
    notice: (
      <DialogCard
        open={wanted !== undefined}
        onClose={close}
        title="Please use the patient's birthday as password (MMDDYYYY)"
        sideBySide
        buttons={[
          { label: 'Cancel', onPress: close },
          { label: 'Download', plain: true, onPress: onDownload },
        ]}
      />
    ),
  };
}
