/*
 * Shows the remaining time that a subscription delivers, and calls onEnd when it reaches zero.
 * Nothing is counted here: the text is the last string that came, and before the first one nothing
 * is drawn.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import { useLiveValue } from '../../../services/live/useLiveValue';
import { SUBSCRIBE_ONDEMAND_PAYMENT_COUNTDOWN } from '../graphql/PaymentCountdown';

type Countdown = { timer?: string } | null | undefined;

/** How long the doctor is held for the person who pays, as the backend counts it. */
export function TimeLeft({ eventId, onEnd }: { eventId: string; onEnd: () => void }) {
  const timer = useLiveValue<unknown, { eventId: string }, string | undefined>(undefined, {
    subscription: SUBSCRIBE_ONDEMAND_PAYMENT_COUNTDOWN,
    variables: { eventId },
    read: (event) => ((event as { onDemandPaymentTimer?: Countdown }).onDemandPaymentTimer as Countdown)?.timer,
    since: 0,
  });
  // onEnd may be a new function at each render. As an effect event it stays out of the
  // dependencies, so rendering again at '00:00' doesn't call it twice.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    // The comparison is with the exact text; a change in the backend's format would keep onEnd
    // from being called.
    if (timer === '00:00') end();
  }, [timer]);
  if (!timer) return null;
  return (
    <Text font="Gilroy-Bold" size="xs" color={Colors.textWarning} align="center" style={styles.pill}>
      {`Time left to checkout: ${timer}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', paddingHorizontal: space(4), paddingVertical: space(1.5), borderRadius: 20, overflow: 'hidden', backgroundColor: Colors.textWarningBox },
});
