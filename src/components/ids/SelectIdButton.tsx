import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import type { UserDocument } from '../../graphql/SelectIdQuery';
import { type CheckoutKind, IdCardStore } from '../../stores/IdCardStore';
import { fullName } from '../../utils/names';
import { AttachedId } from './AttachedId';
import { idTypeToName } from './idTypes';
import { SelectIds } from './SelectIds';

type Props = {
  activeCheckout: CheckoutKind;
  /** A promo code is applied: the tip says why no ID can be added. */
  isProhibited: boolean;
  disabled?: boolean;
  /** For whoever must act on a new choice; the choice itself is in `IdCardStore`. */
  onChange?: (card: UserDocument) => void;
};

/** The row of a checkout that takes a saved ID for its discount. */
export function SelectIdButton({ activeCheckout, isProhibited, disabled = false, onChange }: Props) {
  const navigation = useNavigation();
  const { selectedIdCard: card } = useSnapshot(IdCardStore.store);

  useEffect(() => IdCardStore.activeCheckout(activeCheckout), [activeCheckout]);
  const change = useEffectEvent((chosen: UserDocument) => onChange?.(chosen));
  useEffect(() => {
    // One that was chosen for the other kind of checkout has just been dropped.
    const chosen = IdCardStore.store.selectedIdCard;
    if (chosen) change(chosen);
  }, [card]);

  return (
    <AttachedId
      prompt="Select ID"
      card={card && { picture: card.signedUrl, title: idTypeToName(card.name), owner: fullName(card.firstName, card.middleName, card.lastName) }}
      isProhibited={isProhibited}
      disabled={disabled}
      onSelect={() => navigation.navigate('Modal', { content: <SelectIds /> })}
      onRemove={() => IdCardStore.setSelectedIdCard(null)}
    />
  );
}
