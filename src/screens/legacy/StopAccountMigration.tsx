/*
 * Keeps the dialog that leaves the migration, and routes the back key to it. Whether it is open
 * stands in `LegacyMigrationStore`, so other screens, the key and the dialog's own buttons all
 * work one flag. `AppWide` wraps it to show it beyond the page that mounts it.
 */
import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { AppWide } from '../../components/overlays/AppWide';
import { DialogCard } from '../../components/overlays/DialogCard';
import { useAction } from '../../components/useAction';
import { resetTo } from '../../navigation/navigationRef';
import { backKey } from '../../platform/backKey';
import { logEvent } from '../../services/AnalyticsLogger';
import { LegacyMigrationStore } from '../../stores/LegacyMigrationStore';
import { wait } from '../../utils/wait';

const close = () => LegacyMigrationStore.setStopMigrationModa(false);

/** Asks whether to leave the migration. While it is mounted, the phone's back key asks too, whatever screen lies above. */
export const StopAccountMigration = () => (
  <AppWide>
    <StopQuestion />
  </AppWide>
);

function StopQuestion() {
  const { stopMigrationModal: open } = useSnapshot(LegacyMigrationStore.store);
  const { run: stop } = useAction(async () => {
    close();
    // The dialog goes at once, and the login page replaces everything a second and a half later.
    await wait(1500);
    return () => resetTo('LoginMain');
  });

  // What `backKey.add` returns becomes the effect's cleanup, so the key is given back on
  // unmounting.
  useEffect(
    () =>
      backKey.add(() => {
        LegacyMigrationStore.setStopMigrationModa(true);
        // Reports the press as used, so it doesn't go back a page as well.
        return true;
      }),
    [],
  );

  useEffect(() => {
    if (open) void logEvent('account_migration_stop', { event_definition: 'triggered stop the account migration modal' });
  }, [open]);

  return (
    <DialogCard
      open={open}
      title="Stop account migration"
      text="Are you sure you don't want to migrate your original VeloraMD account?"
      buttons={[
        { label: 'Go back to login page', onPress: stop },
        { label: 'Continue', onPress: close, plain: true },
      ]}
    />
  );
}
