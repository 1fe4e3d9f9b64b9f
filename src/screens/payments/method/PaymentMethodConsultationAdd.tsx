/*
 * Takes a new card from the form to a token, and from there into PaymentStore, the account or
 * both. Submit asks about the primary card or goes straight on; then tokenizeCard runs, and `take`
 * or `fail` decides what follows. A plan's card that is in review first goes through
 * CardOwnerPage, whose answer comes back through `confirmed` into the same `take`. `isReusable`
 * stands for a plan and changes several of these steps.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { successWhite } from '../../../assets/images/images';
import { BoxToast, showToast } from '../../../components/overlays/toast';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import type { GatewayRecord } from '../../../platform/cardGateway';
import { PaymentStore } from '../../../stores/PaymentStore';
import { CardOwnerPage } from '../CardOwnerPage';
import { cardResults } from '../cardResults';
import { CardForm } from '../entry/CardForm';
import { cardOf, saveCard, tokenizeCard } from '../entry/tokenizeCard';
import { useCardEntry } from '../entry/useCardEntry';
import { AddCreditCardModal } from './AddCreditCardModal';

const reasons = { refused: 'TOKENIZATION FAILED', exists: 'CARD DETAILS ALREADY EXIST' };

/** Takes a card for the payment of an open checkout, and keeps it when the person wants that. */
export function PaymentMethodConsultationAdd() {
  const navigation = useNavigation();
  const { isReusable = false } = useParams('PaymentMethodConsultationAdd') ?? {};
  const { entry, ...form } = useCardEntry();
  // One object for as long as the page is mounted. After a lost answer the next submit must pass
  // the same one, so that saveCard looks for the card first; a new object for each try could save
  // the card twice.
  const doubt = useRef({ open: false }).current;
  const [willSave, setWillSave] = useState(false);
  const [asking, setAsking] = useState(false);
  /** The bank asks the card's owner on this page. */
  const [challenge, setChallenge] = useState<{ record: GatewayRecord; isDefault: boolean }>();

  function fail(reason?: keyof typeof reasons) {
    // What was typed stays there to be corrected, and the plan's checkout keeps its earlier choice.
    if (isReusable) {
      if (reason === 'exists') showAlert({ title: 'Saving failed', message: 'Credit card already exist' });
      return navigation.navigate('LinkResult', { ...cardResults.failed, onPress: () => {} });
    }
    if (reason) showAlert({ title: 'SERVER ERROR', message: reasons[reason] });
    // The store's payment is reset when the result page calls this, not at the moment of failure.
    const onPress = () => {
      PaymentStore.resetPayment();
      navigation.goBack();
    };
    navigation.navigate('LinkResult', { ...cardResults.failed, onPress });
  }

  // Resolves to the step that leads on instead of taking it, and the actions below pass that
  // function on to useAction. A card that isn't kept goes to the store with `true`, and two pages
  // are popped: this one and the one beneath it.
  async function take(record: GatewayRecord, isDefault: boolean) {
    const chosen = cardOf(record);
    if (!willSave) {
      return () => {
        PaymentStore.setTokenizedCard(chosen, true);
        navigation.dispatch(StackActions.pop(2));
      };
    }
    // An expiry typed as 05/31 gives "05" and "2031". saveCard compares both when it looks for a
    // card whose answer got lost, so they must have the form the account returns.
    const { card_exp_month: expiryMonth, card_exp_year: expiryYear } = entry();
    const saved = await saveCard(doubt, { ...chosen, isDefault, expiryMonth, expiryYear });
    if (saved === 'not saved' && isReusable) throw new Error('Your card could not be saved. Please try again.');
    // For a plan only "exists" gets here, as "not saved" was raised above. Without a plan, "not
    // saved" leads to the failure page with no alert before it.
    if (saved !== 'saved') return () => fail(saved === 'exists' ? 'exists' : undefined);
    // A plan's card is kept in the account, but this branch doesn't make it the choice in
    // PaymentStore, as the one below does.
    if (isReusable) {
      const onOkay = () => showToast(<BoxToast message="Card successfully added" icon={successWhite} />);
      return () => navigation.dispatch(StackActions.replace('LinkResult', { ...cardResults.addedForPlans, onPress: onOkay }));
    }
    const onPress = () => {
      PaymentStore.setTokenizedCard(chosen);
      navigation.goBack();
    };
    return () => navigation.dispatch(StackActions.replace('LinkResult', { ...cardResults.added, onPress }));
  }

  const { run, busy } = useAction(
    async (isDefault: boolean) => {
      // Both a kept card and a plan need a token that works more than once, so either is enough.
      const answer = await tokenizeCard(entry(), willSave || isReusable);
      if (answer.outcome === 'refused') return () => fail('refused');
      // A plan charges its card again and again: the owner is asked now. Others are asked when the checkout pays.
      if (isReusable && answer.outcome === 'in review') return setChallenge({ record: answer.record, isDefault });
      return take(answer.record, isDefault);
    },
    { spinner: false, saves: true },
  );

  const confirmed = useAction(async (answer: GatewayRecord) => {
    setChallenge(undefined);
    // `challenge` is still the value of the render this function came from; clearing the state
    // above doesn't change it. Any status but VERIFIED counts as a refusal.
    if (!challenge || answer.status !== 'VERIFIED') return () => fail('refused');
    // The later answer overrides the fields of the first record, but the id stays that of the
    // token created first, because cardOf hands it on as tokenId.
    return take({ ...challenge.record, ...answer, id: challenge.record.id }, challenge.isDefault);
  }, { saves: true });

  // A plan's checkout doesn't ask whether a card that isn't kept is to be the first choice.
  const submit = () => (isReusable && !willSave ? void run(false) : setAsking(true));

  // The owner's page takes the form's place. What was typed lives in this component's state, so it
  // is still there when the form returns.
  if (challenge?.record.payer_authentication_url) {
    return <CardOwnerPage record={challenge.record} onRecord={confirmed.run} onClose={() => setChallenge(undefined)} />;
  }
  return (
    <CardForm {...form} onSubmit={submit} busy={busy}>
      <AddCreditCardModal willSave={willSave} setWillSave={setWillSave} open={asking} setOpen={setAsking} handlePayment={run} />
    </CardForm>
  );
}
