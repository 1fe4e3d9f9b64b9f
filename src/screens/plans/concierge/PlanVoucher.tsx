/*
 * Lets the buyer add or remove a promo code. The parent owns the applied voucher: this component
 * reports a change through onChange and draws whatever comes back as applied, and its own state is
 * only whether the tip is open.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Section } from '../../../components/checkout/Section';
import { Prohibited } from '../../../components/checkout/VeloraTip';
import { AppliedVoucher, ApplyVoucher, badgeOf } from '../../../components/checkout/VoucherView';
import type { VerifiedVoucher } from '../../../graphql/VoucherQueries';
import { logEvent } from '../../../services/AnalyticsLogger';

type Props = {
  applied: VerifiedVoucher | null;
  onChange: (voucher: VerifiedVoucher | null) => void;
  /** A discount ID is attached. */
  isProhibited: boolean;
  disabled: boolean;
};

/** The promo code of the concierge's plan. */
export function PlanVoucher({ applied, onChange, isProhibited, disabled }: Props) {
  const navigation = useNavigation();
  const [tip, setTip] = useState(false);
  const voucher = applied?.verifyVoucher?.data;

  function open() {
    // With a discount ID attached the press explains itself through the tip and never reaches the
    // voucher screen.
    if (isProhibited) return setTip(true);
    function onSuccess(verified: VerifiedVoucher) {
      logEvent('voucher_selected', { event_definition: 'clicked Apply' });
      onChange(verified);
    }
    // The callback travels as a route param, so the other screen hands its verified voucher
    // straight back to this one's parent.
    navigation.navigate('VerifyVoucher', { serviceType: 'retail_plan', service: 'CONCIERGE_CHAT', items: [], onSuccess });
  }

  return (
    <Section>
      {voucher ? (
        <AppliedVoucher code={voucher.voucher_code ?? ''} badge={badgeOf(voucher)} onRemove={() => onChange(null)} />
      ) : (
        <ApplyVoucher onPress={open} disabled={disabled} />
      )}
      <Prohibited visible={tip} setVisible={setTip} />
    </Section>
  );
}
