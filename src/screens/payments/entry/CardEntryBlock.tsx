/*
 * Takes the number, expiry and code of a card and passes each change to the owner of the entry
 * through `setCard`. What the number means so far, such as brand, gaps and code length, comes back
 * as `status` and steers the picture, the grouping and the limits. The state kept here is only
 * about showing: which fields were left and which help is open. Errors are worked out anew on each
 * render from the entry and that state.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { CvcInfoImage, defaultCardType, ExpiryInfoImage, question } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { TextField, type TextFieldRef } from '../../../components/inputs/TextField';
import { Picture } from '../../../components/Picture';
import { cardTypeInfo } from '../../../utils/cards';
import { CardHelperInfo } from './CardHelperInfo';
import { cardStatus, expiryEntry, groupNumber, isExpiryValid } from './cardRules';
import type { useCardEntry } from './useCardEntry';

const help = {
  cvc: { img: CvcInfoImage, heading: 'CVC', subText: 'CVC is a 3 digit number usually printed at the back of your card' },
  expiry: { img: ExpiryInfoImage, heading: 'Expiration date of your card', subText: 'You can usually find this printed at the front of your card' },
};

/**
 * Derived from the hook's result, so a change there shows up here as a type error.
 */
type Props = Pick<ReturnType<typeof useCardEntry>, 'card' | 'status' | 'setCard'>;

/** Number, expiry and code of a card. A complete field hands the focus on; a wrong one says so as soon as it is certain. */
export function CardEntryBlock({ card, status, setCard }: Props) {
  // Handles of the next two fields, for moving the focus on from number to expiry and from expiry
  // to code.
  const expiry = useRef<TextFieldRef>(null);
  const code = useRef<TextFieldRef>(null);
  /** Fields that were left: only there an unfinished entry is a wrong one. */
  const [left, setLeft] = useState<{ number?: boolean; expiry?: boolean; cvv?: boolean }>({});
  // Undefined while the help is closed. The panel gets the 'cvc' text then, as it needs some data
  // even when hidden.
  const [shown, setShown] = useState<keyof typeof help>();

  // Returns a handler and does nothing yet, so it can be called while rendering. The keyboard goes
  // first, to leave the room to the help.
  const explain = (topic: keyof typeof help) => () => {
    Keyboard.dismiss();
    setShown(topic);
  };

  function onNumber(text: string) {
    // The gaps are those of the number before this change, as `status` belongs to the last render.
    const number = groupNumber(text, status.gaps);
    setCard({ number });
    // Typing again withdraws the complaint about an unfinished number until the field is left once
    // more.
    setLeft({ ...left, number: false });
    // Only longer entries lead on: whoever corrects a digit stays.
    if (number.length > card.number.length && cardStatus({ ...card, number }).numberComplete) expiry.current?.focus();
  }

  function onExpiry(text: string) {
    const next = expiryEntry(card.expiry, text);
    setCard({ expiry: next });
    setLeft({ ...left, expiry: false });
    // The focus moves only at the step to five characters, as from '12/2' to '12/27', and only for
    // a valid date. Editing an entry that is already full doesn't jump.
    if (next.length === 5 && card.expiry.length < 5 && isExpiryValid(next)) code.current?.focus();
  }

  // An unfinished number is an error only once the field was left, and an empty one isn't.
  // `numberWrong` needs no waiting and shows while the person is still typing.
  const numberError = (left.number && card.number !== '' && !status.numberComplete) || status.numberWrong;
  // Five characters are a whole date, so an invalid one is reported at once. A shorter entry waits
  // until the field is left.
  const expiryError = card.expiry !== '' && !isExpiryValid(card.expiry) && (card.expiry.length === 5 || left.expiry);
  // Spread into all three fields. `as const` keeps the literal types that the field's props ask
  // for.
  const digits = { inputMode: 'numeric', keyboardType: 'number-pad' } as const;
  return (
    <View style={styles.block}>
      <TextField
        {...digits}
        label="Card number"
        placeholder="Card Number"
        value={card.number}
        onChangeText={onNumber}
        onBlur={() => setLeft({ ...left, number: true })}
        maxLength={23}
        autoFocus
        autoComplete="cc-number"
        textContentType="creditCardNumber"
        error={numberError ? 'Please check the card number' : undefined}
        left={<Picture source={cardTypeInfo[status.brand ?? ''] ?? defaultCardType} width={32} height={22} />}
      />
      <View style={styles.pair}>
        <View style={styles.half}>
          <TextField
            {...digits}
            ref={expiry}
            label="Expiration date"
            placeholder="MM/YY"
            value={card.expiry}
            onChangeText={onExpiry}
            onBlur={() => setLeft({ ...left, expiry: true })}
            maxLength={7}
            autoComplete="cc-exp"
            textContentType="creditCardExpiration"
            error={expiryError ? 'Invalid format' : undefined}
            right={<Question label="About the expiration date" onPress={explain('expiry')} />}
          />
        </View>
        <View style={styles.code}>
          <TextField
            {...digits}
            ref={code}
            label="Security code (CVC)"
            placeholder="CVC"
            value={card.cvv}
            onChangeText={(text) => setCard({ cvv: text.replace(/\D/g, '') })}
            onBlur={() => setLeft({ ...left, cvv: true })}
            maxLength={status.codeLength}
            secureTextEntry
            autoComplete="cc-csc"
            textContentType="creditCardSecurityCode"
            error={left.cvv && card.cvv !== '' && !status.cvvComplete ? `${status.codeLength} digits` : undefined}
            right={<Question label="About the security code" onPress={explain('cvc')} />}
          />
        </View>
      </View>
      <CardHelperInfo visible={shown !== undefined} setVisible={() => setShown(undefined)} data={help[shown ?? 'cvc']} />
    </View>
  );
}

/**
 * The picture is only 20 wide, and the slop of 12 on each side brings the area that takes a touch
 * to 44.
 */
function Question({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Press aria-label={label} feedback="dim" hitSlop={12} onPress={onPress}>
      <Picture source={question} width={20} height={20} />
    </Press>
  );
}

const styles = StyleSheet.create({
  block: { gap: space(5) },
  pair: { flexDirection: 'row', gap: space(3) },
  half: { flex: 1 },
  // Its label stays on one line on the narrowest phones, so that both fields are level.
  code: { flex: 1, minWidth: 142 },
});
