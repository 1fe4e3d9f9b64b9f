/*
 * Takes a new card from form to account. The entry is turned into a token, after which the gateway
 * either settles it at once or wants the owner to confirm on the bank's page, which then takes the
 * form's place. Both ways meet in `save`, and only a VERIFIED record gets there. Each end goes
 * through the LinkResult page.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import type { GatewayRecord } from '../../../platform/cardGateway';
import { PaymentStore } from '../../../stores/PaymentStore';
import { CardOwnerPage } from '../CardOwnerPage';
import { cardResults } from '../cardResults';
import { CardForm } from '../entry/CardForm';
import { cardOf, saveCard, tokenizeCard } from '../entry/tokenizeCard';
import { useCardEntry } from '../entry/useCardEntry';

/** Adds a card to the account, once its bank has confirmed the owner. */
export function CreditDebitAdd() {
  const navigation = useNavigation();
  const { entry, ...form } = useCardEntry();
  // The same object for as long as the screen lives, so a second try at saving knows of the first.
  const doubt = useRef({ open: false }).current;
  /** The bank asks the card's owner on this page. */
  const [challenge, setChallenge] = useState<GatewayRecord>();

  // `onPress` runs after the result page has closed itself, so for a failure `goBack` then leaves
  // this form as well.
  function end(result: keyof typeof cardResults, onPress: () => void) {
    setChallenge(undefined);
    PaymentStore.resetPayment();
    navigation.navigate('LinkResult', { ...cardResults[result], onPress });
  }
  const fail = () => end('failed', navigation.goBack);

  // Month and year come from the form and, being spread last, win over what the record holds.
  async function save(record: GatewayRecord) {
    const { card_exp_month: expiryMonth, card_exp_year: expiryYear } = entry();
    const saved = await saveCard(doubt, { ...cardOf(record), expiryMonth, expiryYear });
    if (saved === 'saved') return () => end('added', () => navigation.navigate('PaymentLink'));
    if (saved === 'not saved') throw new Error('Your card could not be saved. Please try again.');
    return () => {
      showAlert({ title: 'Saving failed', message: 'Credit card already exist' });
      fail();
    };
  }

  // The id of the challenge wins over the reported one, which may be that of the question.
  // `challenge` can still be read after it is cleared, as this closure keeps the value of its
  // render.
  const confirmed = useAction(async (record: GatewayRecord) => {
    setChallenge(undefined);
    return record.status === 'VERIFIED' ? save({ ...challenge, ...record, id: challenge?.id ?? record.id }) : fail;
  }, { saves: true });

  const { run, busy } = useAction(
    async () => {
      const answer = await tokenizeCard(entry(), true);
      if (answer.outcome === 'in review') return setChallenge(answer.record);
      // Only a card whose owner is confirmed reaches the account.
      return answer.outcome === 'ready' && answer.record.status === 'VERIFIED' ? save(answer.record) : fail;
    },
    { spinner: false, saves: true },
  );

  // The entry lives in this component and not in the form, so closing the bank's page brings the
  // form back filled.
  if (challenge?.payer_authentication_url) {
    return <CardOwnerPage record={challenge} onRecord={confirmed.run} onClose={() => setChallenge(undefined)} />;
  }
  return <CardForm {...form} onSubmit={run} busy={busy} />;
}
