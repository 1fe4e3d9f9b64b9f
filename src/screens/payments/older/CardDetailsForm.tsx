/*
 * Takes a card and has its owner confirmed without leaving the page. The form turns the card into
 * a token, puts it into PaymentStore and reports the token's id; that id swaps the form for
 * CardAuthentication. Success calls the opener's callback and goes back, while a failure clears
 * the id and brings the form back.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { TextField } from '../../../components/inputs/TextField';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { Container } from '../../../components/layout/Container';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import type { GatewayRefusal } from '../../../platform/cardGateway';
import type { CardRefusal } from '../../../services/payments/paymentOrder';
import { settings } from '../../../services/settings';
import { PaymentStore } from '../../../stores/PaymentStore';
import { type CardEntry, cardOf, tokenizeCard } from '../entry/tokenizeCard';
import { CardAuthentication, tellRefusal } from '../process/CardAuthentication';

/**
 * Shown when the gateway refuses the card. An answer that never came is raised by tokenizeCard and
 * goes to useAction instead.
 */
const tellFailure = () => showAlert({ title: 'XENDIT ERROR', message: 'Something unexpected happened, we are investigating this issue right now' });

/** Takes a card and has its bank confirm the owner, on one page. The checkouts have a road of their own. */
export function CardDetailsForm() {
  const navigation = useNavigation();
  const { amount, onPaymentCaptured } = useParams('CardDetailsForm');
  // Decides which half of the page shows: undefined means the form, an id means the bank's
  // confirmation.
  const [tokenId, setTokenId] = useState<string>();

  // The callback is optional and runs before the page is left.
  function onConfirmed() {
    onPaymentCaptured?.();
    navigation.goBack();
  }

  // Without an error there is no message, only the return to the form. The form was unmounted in
  // the meantime, so it begins again from `start` and not from what was typed.
  function onFailed(_: CardRefusal, error?: GatewayRefusal) {
    if (error) tellRefusal(error);
    setTokenId(undefined);
  }

  return (
    <BaseScreen>
      <CommonHeader title="Payment" />
      {tokenId ? (
        <CardAuthentication amount={amount} tokenId={tokenId} onConfirmed={onConfirmed} onFailed={onFailed} />
      ) : (
        <KeyboardAvoidingWrapper scrollable={false}>
          <CardXenditForm onToken={setTokenId} />
        </KeyboardAvoidingWrapper>
      )}
    </BaseScreen>
  );
}

const isStaging = settings.APP_ENV === 'staging';
/**
 * Evaluated once, when the module loads. In staging the number and the code begin with values from
 * the settings; elsewhere all four fields begin empty.
 */
const start: CardEntry = {
  card_number: isStaging ? settings.TEST_CARD_NUMBER : '',
  card_exp_month: '',
  card_exp_year: '',
  card_cvn: isStaging ? settings.TEST_CARD_CODE : '',
};

function CardXenditForm({ onToken }: { onToken: (tokenId: string) => void }) {
  const [card, setCard] = useState(start);
  const [isMultipleUse, setIsMultipleUse] = useState(false);
  // Builds the props that the four inputs share. Whatever isn't a digit is dropped on the way into
  // the state, so "12a" is kept as "12" and the gateway gets plain digits.
  const field = (name: keyof CardEntry) => ({
    value: card[name],
    onChangeText: (text: string) => setCard({ ...card, [name]: text.replace(/\D/g, '') }),
    inputMode: 'numeric' as const,
  });

  const { run, busy } = useAction(
    async () => {
      const answer = await tokenizeCard(card, isMultipleUse);
      // Only a refusal stops here. A card that is in review goes on like a ready one, because the
      // bank's confirmation follows on this page for both.
      if (answer.outcome === 'refused') return tellFailure;
      // The flag is the reverse of the checkbox: with Save unticked the token is for one use and
      // the store gets `true`.
      PaymentStore.setTokenizedCard(cardOf(answer.record), !isMultipleUse);
      // Comes last, as the id makes the parent take this form off the page; by then the store
      // already holds the card.
      return () => onToken(answer.record.id);
    },
    { spinner: false },
  );

  return (
    <Container>
      <View style={styles.form}>
        <View style={styles.number}>
          <TextField label="Credit card number" placeholder="Card Number" maxLength={16} {...field('card_number')} />
          <Text size="xs" color={Colors.secondaryBlack}>
            16 Digit credit card number
          </Text>
        </View>
        <View style={styles.row}>
          <View style={styles.half}>
            <TextField label="Expiry month" placeholder="MM" maxLength={2} {...field('card_exp_month')} />
          </View>
          <View style={styles.half}>
            <TextField label="Expiry year" placeholder="YYYY" maxLength={4} {...field('card_exp_year')} />
          </View>
        </View>
        <TextField label="CVN" placeholder="CVN" maxLength={4} secureTextEntry {...field('card_cvn')} />
        <Checkbox label="Save" checked={isMultipleUse} onChange={setIsMultipleUse} />
        <NextButton title="Submit" onPress={run} busy={busy} />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  form: { gap: space(5), paddingVertical: space(4) },
  number: { gap: space(1) },
  row: { flexDirection: 'row', gap: space(4) },
  half: { flex: 1 },
});
