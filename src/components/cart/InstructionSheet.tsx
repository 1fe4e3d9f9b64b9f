/*
 * Asks what should happen when a product is unavailable and saves the answer. The flag in
 * ProductReplacementStore opens the sheet, opening copies the line's consent into picked, a press
 * on a row changes picked, and "Confirm" hands it to save. Until then the choice lives only in
 * this component's state, though the caller can follow it through onPick.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { showAlert } from '../../platform/alert';
import { device } from '../../platform/device';
import { ProductReplacementStore } from '../../stores/ProductReplacementStore';
import { CartItemConsent, type ItemConsent } from '../../utils/enumerations';
import { TouchButton } from '../buttons/TouchButton';
import { Press } from '../buttons/Press';
import { RadioMark } from '../inputs/RadioMark';
import { FlagSheet } from '../overlays/FlagSheet';
import { SheetScrollView } from '../overlays/Sheet';
import type { SheetHandle } from '../overlays/sheetProps';
import { Text } from '../Text';
import { useAction } from '../useAction';
import { CartNote } from './CartNote';
import { instructionLabel, offeredInstructions } from './instructions';
import { TermsAndConditionConsentModal } from './TermsAndConditionConsentModal';

type Props = {
  /** Sold on prescription: the pharmacist has a say. */
  isRx?: boolean;
  /** What the line says already: it stands picked when the sheet opens. */
  consent?: string | null;
  /** May leave the choice to the pharmacist, without a pick. */
  allowsNoPick?: boolean;
  /**
   * Hears of each press on a row, also on the one already picked, and before anything is saved.
   */
  onPick?: (consent: ItemConsent) => void;
  /** Hears of each press on "Confirm", also of one without a pick. */
  onConfirm?: (consent: ItemConsent) => void;
  /** Keeps the instruction; the sheet closes afterwards. */
  save: (consent: ItemConsent) => Promise<unknown>;
};

/** "If the product is unavailable": opens on the screen that has the focus, by the flag in `ProductReplacementStore`. */
export function InstructionSheet({ isRx = false, consent, allowsNoPick = false, onPick, onConfirm, save }: Props) {
  const { height } = useWindowDimensions();
  const { showReplacementConsent } = useSnapshot(ProductReplacementStore.store);
  const sheet = useRef<SheetHandle>(null);
  // REPLACE is not among the offered instructions, so here it stands for "nothing picked yet" and
  // leaves all radios unchecked.
  const [picked, setPicked] = useState<ItemConsent>(CartItemConsent.REPLACE);
  const { run, busy } = useAction(
    async () => {
      await save(picked);
      // Comes after the await on purpose: when save rejects, this is not reached and the sheet
      // stays open with the pick intact.
      sheet.current?.dismiss();
    },
    { spinner: false },
  );

  // Runs when the sheet opens. A consent that is not offered, REPLACE included, becomes REPLACE
  // and so shows no pick. A null or empty consent leaves picked as it is.
  function startFromTheLine() {
    if (consent) setPicked(offeredInstructions.find((offered) => offered === consent) ?? CartItemConsent.REPLACE);
  }

  function pick(instruction: ItemConsent) {
    onPick?.(instruction);
    setPicked(instruction);
  }

  // Without a pick, the alert ends it before run, so nothing is saved. With allowsNoPick, REPLACE
  // itself goes to save.
  function confirm() {
    onConfirm?.(picked);
    if (picked === CartItemConsent.REPLACE && !allowsNoPick) return showAlert({ title: 'Please select a replacement product' });
    return run();
  }

  // The sheet's height in percent: 74 on Android or where the window is at most 700 high, else 67,
  // and 7 more to fit the prescription note. An iOS window 800 high opens at 67%, with isRx at 67
  // + 7 = 74%.
  const part = (height <= 700 || device.system === 'android' ? 74 : 67) + (isRx ? 7 : 0);
  return (
    <FlagSheet
      sheet={sheet}
      flag={showReplacementConsent}
      setFlag={ProductReplacementStore.showReplacementConsent}
      onOpen={startFromTheLine}
      title="If the product is unavailable"
      snapPoint={`${part}%`}
    >
      <SheetScrollView contentContainerStyle={styles.content}>
        {isRx && <CartNote message="For medicines that require prescription, our pharmacist will recommend the best alternative." />}
        <View role="radiogroup" aria-label="If the product is unavailable">
          {offeredInstructions.map((instruction) => (
            <Press
              key={instruction}
              role="radio"
              aria-checked={picked === instruction}
              onPress={() => pick(instruction)}
              feedback="light"
              style={styles.row}
            >
              <RadioMark checked={picked === instruction} />
              <Text font="Gilroy-Bold" style={styles.label}>
                {instructionLabel(instruction)}
              </Text>
            </Press>
          ))}
        </View>
        <TermsAndConditionConsentModal />
      </SheetScrollView>
      <View style={styles.foot}>
        <TouchButton title="Confirm" onPress={confirm} loading={busy} bg={Colors.primary} fontColor={Colors.white} />
      </View>
    </FlagSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(5), paddingHorizontal: space(5), paddingVertical: space(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 52, borderBottomWidth: 1, borderBottomColor: Colors.lighterGray },
  label: { flex: 1 },
  foot: { paddingHorizontal: space(5), paddingTop: space(2), paddingBottom: space(6) },
});
