/*
 * Reads the stored biometrics status once per mount and opens the dialog if no choice has been
 * made. Both buttons run through one shared action and store a status before the dialog closes.
 * The open flag belongs to the parent, which can hold back other prompts by it.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { biometricsOffer } from '../../assets/images/images';
import { DialogCard } from '../../components/overlays/DialogCard';
import { closeToasts, showToast } from '../../components/overlays/toast';
import { useAction } from '../../components/useAction';
import { biometrics } from '../../platform/biometrics';
import { AuthService } from '../../services/AuthService';
import { BioMetricStatusEnum } from '../../services/auth/types';
import { closeThen } from '../../utils/flow';

type Props = { open: boolean; setOpen: (open: boolean) => void };

/** Offers to sign in with the phone's biometrics, until the person has chosen. */
export function BiometricEnableModal({ open, setOpen }: Props) {
  const navigation = useNavigation();

  useEffect(() => {
    AuthService.getBiometricsStatus().then((status) => setOpen(status === BioMetricStatusEnum.NOT_SET));
  }, [setOpen]);

  // Nothing is stored until the prompt has succeeded: a missing enrolment or a failed prompt ends
  // here with the status as it was.
  async function enable() {
    closeToasts();
    if (!(await biometrics.isEnrolled())) return undefined;
    const { success, error, warning } = await biometrics.prompt({ message: 'Verify to enable biometrics', cancelLabel: 'Cancel' });
    if (!success) return showToast(error === 'user_cancel' ? 'User cancelled' : (warning ?? 'Biometrics could not be verified'));
    await AuthService.setBiometricsEnabled(BioMetricStatusEnum.ENABLED);
    // Closing is handed back as a function rather than done here, so it exists only once the
    // status has been stored.
    return () => {
      setOpen(false);
      return closeThen(150, () => navigation.navigate('BiometricsEnabled'));
    };
  }

  // A refusal is stored too, which keeps the offer from coming back; onClose stores nothing, so
  // the next mount can ask again.
  async function later() {
    await AuthService.setBiometricsEnabled(BioMetricStatusEnum.DISABLED);
    setOpen(false);
  }

  const choice = useAction((choose: typeof enable | typeof later) => choose(), { spinner: false });

  return (
    <DialogCard
      open={open}
      picture={biometricsOffer}
      title="Easier and faster login with biometrics"
      text="Enjoy our services without having to enter your MPIN."
      buttons={[
        { label: 'Enable Biometrics Login', onPress: () => choice.run(enable) },
        { label: 'Enable later', onPress: () => choice.run(later), plain: true },
      ]}
      onClose={() => setOpen(false)}
    />
  );
}
