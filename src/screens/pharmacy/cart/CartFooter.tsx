import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { NextButton } from '../../../components/buttons/NextButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import type { Busy } from '../../../components/useAction';
import { peso } from '../../../utils/money';

type Props = { amount: number; disabled: boolean; busy: Busy; checkout: () => void };

/** What the ticked lines cost, and the way to the checkout. */
export function CartFooter({ amount, disabled, busy, checkout }: Props) {
  return (
    <PageFoot line>
      <View style={styles.amount}>
        <Text font="Gilroy-Bold" size="md" style={styles.label}>
          Amount to pay{' '}
          <Text size="xs" color={greys['gray.500']}>
            (incl. VAT)
          </Text>
        </Text>
        <Text font="Gilroy-Bold" size="xl" aria-live="polite">
          {peso(amount)}
        </Text>
      </View>
      <NextButton title="Proceed to Checkout" onPress={checkout} disabled={disabled} busy={busy} />
    </PageFoot>
  );
}

/** The foot while lines are picked to be removed. */
export function DeleteFooter({ cancel, remove }: { cancel: () => void; remove: () => void }) {
  return (
    <PageFoot line>
      <ActionButtons
        sideBySide
        actions={[
          { label: 'Cancel', onPress: cancel, plain: true, color: Colors.red },
          { label: 'Remove from cart', onPress: remove, color: Colors.red },
        ]}
      />
    </PageFoot>
  );
}

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexShrink: 1 },
});
