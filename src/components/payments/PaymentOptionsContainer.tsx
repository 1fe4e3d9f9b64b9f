import { StyleSheet } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { getPaymentDisplay } from '../../services/payments/methods';
import { PaymentStore } from '../../stores/PaymentStore';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';

/** How a checkout will be paid, and the way to choose where there is one. */
export function PaymentOptionsContainer({ onSelectPress }: { onSelectPress?: () => void }) {
  const { paymentMethod, masked_card_number, tokenId } = useSnapshot(PaymentStore.store);
  // "CARD" is the backend's first choice also for somebody without any card.
  const isChosen = paymentMethod && (paymentMethod !== 'CARD' || tokenId);
  const { label, description, logoSrc } = getPaymentDisplay(paymentMethod, masked_card_number);
  const color = isChosen ? Colors.black : Colors.textBlue;
  return (
    <Press onPress={onSelectPress} disabled={!onSelectPress} style={styles.row}>
      {isChosen && logoSrc ? <Picture source={logoSrc} width={39} height={39} /> : null}
      <Text font="Gilroy-Bold" size="md" color={color} aria-label={isChosen ? `${label} ${description}` : undefined} style={styles.label}>
        {isChosen ? label : 'Select payment option'}
      </Text>
      {onSelectPress && <Icon name="chevronRight" size={20} color={color} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 56, paddingHorizontal: space(4), borderRadius: 10, backgroundColor: Colors.bgLightBlue },
  label: { flex: 1 },
});
