/*
 * Draws a field for a code, a button below it and three rows of the same fixed voucher. The typed
 * text lives in this screen's own state: no store or request sees it, and it is gone once the
 * screen unmounts.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { Icon } from '../../../components/Icon';
import { TextField } from '../../../components/inputs/TextField';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Text } from '../../../components/Text';

/** Vouchers as they were once planned: nothing leads here, and no code is applied. */
export function PromoCode() {
  const navigation = useNavigation();
  // Both the field's value and the button's disabled state are derived from this on each render,
  // so the two can't drift apart. `autoCapitalize` is a hint to the keyboard: a pasted code can
  // still arrive in lower case.
  const [code, setCode] = useState('');
  // `keyboardShouldPersistTaps` lets the first tap on Apply count while the keyboard is open.
  // Without it that tap would merely close the keyboard.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.header}>
        <HeaderButton label="Close" onPress={navigation.goBack}>
          <Icon name="close" size={24} color="#4B5C6B" />
        </HeaderButton>
        <Text role="heading" font="Gilroy-Bold" size="xl">
          Promo code
        </Text>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <TextField label="Promo code" hideLabel placeholder="Enter Promo code" value={code} onChangeText={setCode} autoCapitalize="characters" />
        <ConsultationButton disabled={code === ''} onPress={() => undefined}>
          Apply
        </ConsultationButton>
        <Text role="heading" font="Gilroy-Bold" size="md">
          Available Vouchers
        </Text>
        <VoucherItem />
        <VoucherItem />
        <VoucherItem />
      </ScrollView>
    </BaseScreen>
  );
}

/**
 * Takes no props, so each use draws the same row. Vouchers with words of their own would need them
 * passed in.
 */
const VoucherItem = () => (
  <View style={styles.voucher}>
    <View style={styles.picture}>
      <Icon name="imageInverted" size={28} color="#83929F" />
    </View>
    <View style={styles.texts}>
      <Text font="Gilroy-Bold">VOUCHER TITLE</Text>
      <Text size="xs" color="#83929F">
        P200 off min 800
      </Text>
    </View>
  </View>
);

/**
 * The picture keeps its 100 by 70 box, and the texts take the rest of the row through `flex: 1`.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(4), minHeight: 56, paddingHorizontal: space(5) },
  content: { gap: space(4), paddingHorizontal: space(5), paddingBottom: space(6) },
  voucher: { flexDirection: 'row', alignItems: 'center', gap: space(4) },
  picture: { width: 100, height: 70, alignItems: 'center', justifyContent: 'center', backgroundColor: '#DFE6ED' },
  texts: { flex: 1, gap: 2 },
});
