import { useSnapshot } from 'valtio';

import { switchUser } from '../assets/images/images';
import { DialogCard } from '../components/overlays/DialogCard';
import { resetTo } from '../navigation/navigationRef';
import { AuthService } from '../services/AuthService';
import { FrameStore } from '../stores/FrameStore';
import { ReloginStore } from '../stores/openStores';
import { closeThen, withLoading } from '../utils/flow';

async function signInAnew() {
  // The way back to the sign-in must not hang on a service that can't be reached.
  await withLoading(AuthService.clearTokens).catch(console.warn);
  ReloginStore.close();
  closeThen(150, () => resetTo('LoginMain'));
}

/** A request found no usable session: only a new sign-in helps. */
export function ReloginModal() {
  const { isOpen } = useSnapshot(ReloginStore.store);
  const { withSession } = useSnapshot(FrameStore.store);
  return (
    <DialogCard
      open={isOpen && withSession > 0}
      picture={switchUser}
      title="Session expired"
      text="Please login again."
      buttons={[{ label: 'Ok', onPress: signInAnew }]}
    />
  );
}
