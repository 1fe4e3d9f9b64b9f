/*
 * Connects `AttachedId` to `DiscountIdStore` for a checkout. A press on the prompt opens the
 * selection screens; the ID comes back through the store, not through navigation, and the effect
 * then reports it to the parent.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import { type DiscountId, DiscountIdStore } from '../../stores/DiscountIdStore';
import { Section } from '../checkout/Section';
import { AttachedId } from './AttachedId';

type Props = {
  onPWDSIRIDSelect?: (card: DiscountId) => void;
  onClear?: () => void;
  /** A promo code is applied. */
  isProhibited?: boolean;
};

/** The block of a plan's checkout that takes an ID for its discount. The choice is in `DiscountIdStore`. */
export function PWDSRID({ onPWDSIRIDSelect, onClear, isProhibited = false }: Props) {
  const navigation = useNavigation();
  const { idSelected } = useSnapshot(DiscountIdStore.store);
  // Calls the newest callback without being a dependency, so a parent that passes a new function
  // on each render doesn't get the same ID reported again.
  const select = useEffectEvent((card: DiscountId) => onPWDSIRIDSelect?.(card));
  useEffect(() => {
    // Runs on mount too, so an ID chosen earlier is reported at once.
    if (idSelected) select(idSelected as DiscountId);
  }, [idSelected]);

  // The effect skips an empty choice, so `onClear` is how the parent learns of a removal.
  function remove() {
    DiscountIdStore.reset();
    onClear?.();
  }

  return (
    <Section title="Attach ID" titleSize="xl" about="For benefits & discounts">
      <AttachedId
        prompt="Add ID"
        card={idSelected && { picture: idSelected.signedUrl, title: idSelected.description ?? '', owner: idSelected.owner }}
        isProhibited={isProhibited}
        onSelect={() => navigation.navigate('SelectSaveId', { screen: 'ViewSaveIds' })}
        onRemove={remove}
      />
    </Section>
  );
}
