/*
 * Asks before a new card replaces a saved one; closing the dialog and sending again are left to
 * the callbacks.
 */
import { idTypeToName } from '../../../components/ids/idTypes';
import { DialogCard } from '../../../components/overlays/DialogCard';
import type { Person } from '../../../components/people/useFamily';

type Props = { open: boolean; owner?: Person; type: string; onClose: () => void; onReplace: () => void };

/** A person has one ID of each type: another one takes its place. */
export function ReplaceQuestion({ open, owner, type, onClose, onReplace }: Props) {
  // A missing owner is addressed as the holder. `||` rather than `??` lets an empty first name
  // become “Your dependent has” too.
  const whose = !owner || owner.isPrimary ? 'You have' : `${owner.firstName || 'Your dependent'} has`;
  return (
    <DialogCard
      open={open}
      onClose={onClose}
      title="Replace the saved ID?"
      text={`${whose} a saved ID of the type “${idTypeToName(type)}” already. The new one will take its place.`}
      sideBySide
      buttons={[
        { label: 'Cancel', plain: true, onPress: onClose },
        { label: 'Replace', onPress: onReplace },
      ]}
    />
  );
}
