/*
 * Shows one saved ID and puts it into `IdCardStore` when it is chosen for the checkout. Depending
 * on the checkout and the card's status, the choice is made at once or only after the user agrees
 * to a tip. Either way it ends in `select`, which stores the card and leaves the page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { UserDocument } from '../../graphql/SelectIdQuery';
import { logEvent } from '../../services/AnalyticsLogger';
import { IdCardStore } from '../../stores/IdCardStore';
import { fullName } from '../../utils/names';
import { BackButton } from '../buttons/BackButton';
import { NextButton } from '../buttons/NextButton';
import { PendingIdTip } from '../checkout/VeloraTip';
import { DiscountNote } from './DiscountNote';
import { IdPage } from './IdPage';

/** A saved ID, and the way to take it for the checkout. */
export function SelectIdInfo({ card, isOwn }: { card: UserDocument; isOwn: boolean }) {
  const navigation = useNavigation();
  const [tip, setTip] = useState(false);

  function select() {
    IdCardStore.setSelectedIdCard(card);
    navigation.goBack();
  }

  // For a consult, an approved ID is selected directly and a pending one opens the tip; for pharma
  // even an approved one does. The PWD event is logged at the press, before any agreement.
  function onSelect() {
    if (card.name === 'pwd_id') logEvent('pwd_added', { event_definition: 'clicked Select' });
    // The provider of medicines checks every ID itself.
    if (IdCardStore.store.activeCheckout === 'pharma' || card.status === 'pending') setTip(true);
    else select();
  }

  return (
    <IdPage
      card={card}
      owner={isOwn ? 'You' : fullName(card.firstName, card.middleName, card.lastName)}
      head={<BackButton icon="back_arrow" size="md" title={card.description ?? ''} />}
      note={<DiscountNote />}
    >
      <NextButton title="Select ID" onPress={onSelect} />
      <PendingIdTip visible={tip} setVisible={setTip} onUserAgreed={select} />
    </IdPage>
  );
}
