import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ListMessage } from '../../../components/lists/ListMessage';
import { useInFront } from '../../../navigation/useInFront';
import { showAlert } from '../../../platform/alert';
import { cardGateway, type GatewayRecord, type GatewayRefusal, isRefusal, isUnanswered } from '../../../platform/cardGateway';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import type { CardRefusal } from '../../../services/payments/paymentOrder';
import { PaymentStore } from '../../../stores/PaymentStore';
import { GatewayPage } from '../GatewayPage';

/** Why the gateway wouldn't even ask the bank, in its own words. */
export function tellRefusal({ message }: GatewayRefusal) {
  logEventWithDefaultKey('failed_third_party_page', 'landed on Failed Payment page');
  showAlert({ title: 'XENDIT ERROR', message });
}

type Props = {
  amount: string;
  /** By default the card that `PaymentStore` holds. */
  tokenId?: string;
  onConfirmed: () => void;
  /** With the gateway's refusal where it wouldn't ask the bank; else the same card can be asked again here. */
  onFailed: (refusal: CardRefusal, error?: GatewayRefusal) => void;
};

/** Has the card's bank confirm its owner: at once, or on a page of its own. */
export function CardAuthentication({ amount, tokenId = PaymentStore.store.tokenId ?? '', onConfirmed, onFailed }: Props) {
  const [challenge, setChallenge] = useState<GatewayRecord>();
  const [attempt, setAttempt] = useState({ isUnanswered: false });
  const inFront = useInFront();

  async function take(record: GatewayRecord, by: CardRefusal['by']) {
    if (record.status === 'FAILED' || record.failure_reason) return onFailed({ by, reason: 'Failed to authenticated' });
    // The bank's own app may answer while another purchase lies above, whose card this isn't.
    if (!(await inFront())) return;
    PaymentStore.setAuthenticationId(record.id);
    onConfirmed();
  }

  const answered = useEffectEvent((answer: GatewayRecord | GatewayRefusal) => {
    if (isUnanswered(answer)) setAttempt({ isUnanswered: true });
    else if (isRefusal(answer)) onFailed({ by: 'gateway', reason: 'Authentication Went Wrong' }, answer);
    else if (answer.payer_authentication_url) setChallenge(answer);
    else if (answer.status === 'IN_REVIEW') onFailed({ by: 'gateway', reason: 'Failed to authenticate' });
    else void take(answer, 'gateway');
  });
  useEffect(() => {
    if (attempt.isUnanswered) return undefined;
    let here = true;
    const request = { amount: Number(amount), currency: 'PHP', token_id: tokenId } as const;
    cardGateway.createAuthentication(request).then((answer) => here && answered(answer));
    return () => void (here = false);
  }, [amount, tokenId, attempt]);

  if (attempt.isUnanswered) {
    const again = () => setAttempt({ isUnanswered: false });
    return <ListMessage title="Your bank could not be reached" text="Nothing has been paid. Please check your connection." onRetry={again} />;
  }
  if (!challenge?.payer_authentication_url) {
    return <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" style={styles.loading} />;
  }
  return <GatewayPage uri={challenge.payer_authentication_url} recordId={challenge.id} onRecord={(record) => void take(record, 'bank')} />;
}

const styles = StyleSheet.create({ loading: { flex: 1 } });
