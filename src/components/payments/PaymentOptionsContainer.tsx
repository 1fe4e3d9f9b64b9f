/*
 * Draws one row that sums up the payment choice held in `PaymentStore`: logo, name and number of
 * the chosen method, or a prompt when none counts as chosen. It reads a snapshot, so a choice made
 * on another page shows here without any props. It doesn't write to the store: choosing is left to
 * `onSelectPress`.
 */
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { getPaymentDisplay } from '../../services/payments/methods';
import { isCardSpent, isMethodChosen, PaymentStore } from '../../stores/PaymentStore';
import { toSentenceCase } from '../../utils/CommonUtils';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Props = {
  onSelectPress?: () => void;
  /** "Visa" in place of "VISA". */
  inSentenceCase?: boolean;
};

/** How a checkout will be paid, and the way to choose where there is one. */
export function PaymentOptionsContainer({ onSelectPress, inSentenceCase = false }: Props) {
  const { paymentMethod, masked_card_number, tokenId, xenditBrand, isForOnce } = useSnapshot(PaymentStore.store);
  const isChosen = isMethodChosen({ paymentMethod, tokenId });
  const { label, description, logoSrc } = getPaymentDisplay(paymentMethod, masked_card_number);
  // With "CARD" and the brand "VISA" this gives "Visa"; an empty brand falls back to the label.
  // Other methods keep their label as it is.
  const name = inSentenceCase && paymentMethod === 'CARD' ? toSentenceCase(xenditBrand || label) : label;
  // Seen only while `isChosen` is false, so a chosen method hides either wording.
  const prompt = isCardSpent({ paymentMethod, tokenId, isForOnce }) ? 'Please enter the card again' : 'Select payment option';
  const color = isChosen ? Colors.black : Colors.textBlue;
  // The first text carries name and number together for screen readers, and the second is hidden
  // from them; otherwise the number would be read twice.
  return (
    <Press onPress={onSelectPress} disabled={!onSelectPress} style={styles.row}>
      {isChosen && logoSrc ? <Picture source={logoSrc} width={39} height={39} /> : null}
      <View style={styles.label}>
        <Text font="Gilroy-Bold" size="md" color={color} aria-label={isChosen ? `${name} ${description}` : undefined}>
          {isChosen ? name : prompt}
        </Text>
        {/* Of several cards of one kind, the number tells which is charged. */}
        {isChosen && description ? (
          <Text size="xs" color={Colors.secondaryBlack} aria-hidden>
            {description}
          </Text>
        ) : null}
      </View>
      {onSelectPress && <Icon name="chevronRight" size={20} color={color} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 56, paddingHorizontal: space(4), borderRadius: 10, backgroundColor: Colors.bgLightBlue },
  label: { flex: 1 },
});
