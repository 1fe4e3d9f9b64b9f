/*
 * Supplies the two feet of the cart, of which Cart shows one at a time. Both hold no state and
 * change nothing themselves: figures and callbacks come from the page.
 */
import { Colors } from '../../../assets/colors';
import { greys } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { NextButton } from '../../../components/buttons/NextButton';
import { Total } from '../../../components/checkout/Total';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import type { Busy } from '../../../components/useAction';
import { peso } from '../../../utils/money';

type Props = { amount: number; disabled: boolean; /** Lines are there, and none is ticked. */ unticked: boolean; busy: Busy; checkout: () => void };

/** What the ticked lines cost, and the way to the checkout. */
export function CartFooter({ amount, disabled, unticked, busy, checkout }: Props) {
  // disabled and unticked differ for a cart without lines. With 3 lines and no tick both are true,
  // so the hint explains the blocked button; with 0 lines only disabled is true, and there is
  // nothing to tick.
  return (
    <PageFoot line>
      {unticked && (
        <Text size="xs" color={greys['gray.500']}>
          Please tick the items that you want to order.
        </Text>
      )}
      <Total title="Amount to pay" amount={peso(amount)} />
      <NextButton title="Proceed to Checkout" onPress={checkout} disabled={disabled} busy={busy} />
    </PageFoot>
  );
}

/** The foot while lines are picked to be removed. */
export function DeleteFooter({ cancel, remove }: { cancel: () => void; remove: () => void }) {
  // No line leaves at this press: remove makes Cart ask first, and cancel ends the delete mode
  // with the ticks as they are.
  return (
    <PageFoot line>
      <ActionButtons
        sideBySide
        actions={[
          { label: 'Cancel', onPress: cancel, plain: true, color: Colors.red, part: 1 },
          { label: 'Remove from cart', onPress: remove, color: Colors.red, part: 2 },
        ]}
      />
    </PageFoot>
  );
}
