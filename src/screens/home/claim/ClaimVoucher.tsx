/*
 * Lets a person type a voucher code on Home, claim it, and read in a sheet which plan it brought.
 * The typed code lives here, while useClaim sends it and keeps the busy state and the refusal. A
 * success comes back through the callback, which stores the claim and opens the sheet; a refusal
 * comes back as error and shows under the field.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { TextField } from '../../../components/inputs/TextField';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { SectionTitle } from '../banners/SectionTitle';
import { useClaim } from './useClaim';
import { type Claimed, VoucherDetails } from './VoucherDetails';

/**
 * Counted in characters: with "ABC" the button stays grey and disabled, with "ABCD" it can be
 * pressed.
 */
const SHORTEST = 4;

/** Takes the code of a health plan that somebody was given. */
export const ClaimVoucher = memo(function ClaimVoucher() {
  const [voucherCode, setVoucherCode] = useState('');
  // Undefined until a first claim succeeds, which keeps the sheet empty. It isn't reset when the
  // sheet is dismissed, so the text stays in place while the sheet closes; the next claim replaces
  // it.
  const [claimed, setClaimed] = useState<Claimed>();
  const sheet = useRef<SheetHandle>(null);
  const { claim, busy, error, clearError } = useClaim((data) => {
    setClaimed(data);
    sheet.current?.present();
  });
  // Busy counts as well, so that a second press can't send the code again while the first is under
  // way. The field is locked for the same time.
  const mayClaim = voucherCode.length >= SHORTEST && !busy;

  function onChange(text: string) {
    setVoucherCode(text);
    // The refusal was about the code as it stood before this change.
    clearError();
  }

  return (
    <View style={styles.section}>
      <SectionTitle title="Claim your health plan here" about="Claim your plan or package here." />
      <View style={styles.row}>
        <View style={styles.field}>
          <TextField
            label="Voucher code"
            placeholder="enter voucher code"
            value={voucherCode}
            onChangeText={onChange}
            maxLength={50}
            editable={!busy}
            autoCapitalize="characters"
            autoCorrect={false}
            error={error || undefined}
          />
        </View>
        <TouchButton
          title="Claim"
          bg={mayClaim ? Colors.primary : Colors.gray}
          fontColor={Colors.white}
          disabled={!mayClaim}
          loading={busy}
          onPress={() => claim(voucherCode)}
          style={styles.button}
        />
      </View>
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={['60%', '70%']} label="Your health plan">
        {claimed && <VoucherDetails data={claimed} handleOkay={() => sheet.current?.dismiss()} />}
      </BottomSheetModalWithBackDrop>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { gap: space(4), paddingHorizontal: space(4) },
  // With room for two lines of a refusal, which would else begin behind the tabs.
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space(3), minHeight: 112 },
  field: { flex: 1 },
  button: { width: 104, marginTop: 25 },
});
