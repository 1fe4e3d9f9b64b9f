import { useSnapshot } from 'valtio';

import { emailVerified } from '../../assets/images/images';
import { AppWide } from '../../components/overlays/AppWide';
import { DialogCard } from '../../components/overlays/DialogCard';
import { EmailVerifiedStore } from '../../stores/openStores';

/** Whichever flow has just verified the address opens it: a checkout, too, reads it at once. */
export function EmailVerifiedModal() {
  const { isOpen } = useSnapshot(EmailVerifiedStore.store);
  return (
    <AppWide>
      <DialogCard
        open={isOpen}
        picture={emailVerified}
        title="Email Verified!"
        text="Your email is now verified. Start getting healthy with VeloraMD today."
        buttons={[{ label: 'Okay, got it!', onPress: EmailVerifiedStore.close }]}
        onClose={EmailVerifiedStore.close}
      />
    </AppWide>
  );
}
