import { useSnapshot } from 'valtio';

import { switchUser } from '../assets/images/images';
import { DialogCard } from '../components/overlays/DialogCard';
import { useAction } from '../components/useAction';
import { resetTo } from '../navigation/navigationRef';
import { AuthService } from '../services/AuthService';
import { FrameStore } from '../stores/FrameStore';
import { ReloginStore, SigningOutStore } from '../stores/openStores';
import { closeThen } from '../utils/flow';

/** A request found no usable session: only a new sign-in helps. */
export function ReloginModal() {
  const { isOpen } = useSnapshot(ReloginStore.store);
  const { isOpen: isLeaving } = useSnapshot(SigningOutStore.store);
  const { withSession } = useSnapshot(FrameStore.store);
  const { run: signInAnew, busy } = useAction(async () => {
    // The way back to the sign-in must not hang on a service that can't be reached.
    await AuthService.clearTokens().catch(console.warn);
    ReloginStore.close();
    return () => closeThen(150, () => resetTo('LoginMain'));
  });
  return (
    <DialogCard
      // Who signs out knows that the session ends. Who is still on a page of the account afterwards is told.
      open={isOpen && withSession > 0 && (!isLeaving || busy !== false)}
      picture={switchUser}
      title="Session expired"
      text="Please login again."
      buttons={[{ label: 'Ok', onPress: signInAnew, loading: busy }]}
    />
  );
}
