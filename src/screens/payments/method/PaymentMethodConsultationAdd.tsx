import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { AddCreditCardModal } from '../../../components/payments/AddCreditCardModal';
import { CardForm } from '../CardForm';
import { useCardEntry } from '../../../components/payments/useCardEntry';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { useParams } from '../../../navigation/useParams';
import { cardOf, saveCard, tokenizeCard } from '../../../services/payments/tokenizeCard';
import { PaymentStore } from '../../../stores/PaymentStore';
import { cardResults } from '../cardResults';

const reasons = { refused: 'TOKENIZATION FAILED', exists: 'CARD DETAILS ALREADY EXIST' };

/** Takes a card for the payment of an open checkout, and keeps it when the person wants that. */
export function PaymentMethodConsultationAdd() {
  const navigation = useNavigation();
  const { isReusable = false } = useParams('PaymentMethodConsultationAdd') ?? {};
  const { entry, ...form } = useCardEntry();
  const doubt = useRef({ open: false }).current;
  const [willSave, setWillSave] = useState(false);
  const [asking, setAsking] = useState(false);

  function fail(reason?: keyof typeof reasons) {
    if (reason) showAlert({ title: 'SERVER ERROR', message: reasons[reason] });
    const onPress = () => {
      PaymentStore.resetPayment();
      navigation.goBack();
    };
    navigation.navigate('LinkResult', { ...cardResults.failed, onPress });
  }

  const { run, busy } = useAction(
    async (isDefault: boolean) => {
      const card = entry();
      const answer = await tokenizeCard(card, willSave || isReusable);
      if (answer.outcome === 'refused') return () => fail('refused');
      // The bank asks a card's owner when the checkout pays.
      const chosen = cardOf(answer.record);
      if (!willSave) {
        return () => {
          PaymentStore.setTokenizedCard(chosen, true);
          navigation.dispatch(StackActions.pop(2));
        };
      }
      const saved = await saveCard(doubt, { ...chosen, isDefault, expiryMonth: card.card_exp_month, expiryYear: card.card_exp_year });
      if (saved !== 'saved') return () => fail(saved === 'exists' ? 'exists' : undefined);
      const onPress = () => {
        PaymentStore.setTokenizedCard(chosen);
        navigation.goBack();
      };
      return () => navigation.dispatch(StackActions.replace('LinkResult', { ...cardResults.added, onPress }));
    },
    { spinner: false },
  );

  // A plan's checkout doesn't ask whether a card that isn't kept is to be the first choice.
  const submit = () => (isReusable && !willSave ? void run(false) : setAsking(true));

  return (
    <CardForm {...form} onSubmit={submit} busy={busy}>
      <AddCreditCardModal willSave={willSave} setWillSave={setWillSave} open={asking} setOpen={setAsking} handlePayment={run} />
    </CardForm>
  );
}
