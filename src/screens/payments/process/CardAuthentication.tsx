import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ListMessage } from '../../../components/lists/ListMessage';
import { GatewayPage } from '../../../components/payments/GatewayPage';
import { showAlert } from '../../../platform/alert';
import { cardGateway, type GatewayRecord, type GatewayRefusal, isRefusal, isUnanswered } from '../../../platform/cardGateway';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { PaymentStore } from '../../../stores/PaymentStore';

type Props = {
  amount: string;
  /** By default the card that `PaymentStore` holds. */
  tokenId?: string;
  onConfirmed: () => void;
  /** `mayRetry`: the same card can be asked again here. */
  onFailed: (mayRetry: boolean) => void;
};

/** Has the card's bank confirm its owner: at once, or on a page of its own. */
export function CardAuthentication({ amount, tokenId = PaymentStore.store.tokenId ?? '', onConfirmed, onFailed }: Props) {
  const [challenge, setChallenge] = useState<GatewayRecord>();
  const [attempt, setAttempt] = useState({ isUnanswered: false });

  function take(record: GatewayRecord) {
    if (record.status === 'FAILED' || record.failure_reason) return onFailed(true);
    PaymentStore.setAuthenticationId(record.id);
    onConfirmed();
  }

  const answered = useEffectEvent((answer: GatewayRecord | GatewayRefusal) => {
    if (isUnanswered(answer)) setAttempt({ isUnanswered: true });
    else if (isRefusal(answer)) {
      logEventWithDefaultKey('failed_third_party_page', 'landed on Failed Payment page');
      showAlert({ title: 'XENDIT ERROR', message: answer.message });
      onFailed(false);
    } else if (answer.payer_authentication_url) setChallenge(answer);
    else if (answer.status === 'IN_REVIEW') onFailed(true);
    else take(answer);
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
  return <GatewayPage uri={challenge.payer_authentication_url} recordId={challenge.id} onRecord={take} />;
}

const styles = StyleSheet.create({ loading: { flex: 1 } });
