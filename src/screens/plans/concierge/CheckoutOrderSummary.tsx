import { View } from 'react-native';

import { space } from '../../../assets/tokens';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { Section } from '../../../components/checkout/Section';
import { asWritten } from '../../../utils/money';
import { CONCIERGE } from '../packages/useBundles';
import { CheckoutOrderSummaryLoader } from './CheckoutLoader';

type Line = { alias?: string | null; value?: unknown; discount?: boolean | null };

type Props = {
  totalPayment: string | undefined;
  breakPoints: readonly Line[];
  /** Another price is asked for. */
  loading: boolean;
};

const isPlan = ({ alias }: Line) => (alias ?? '').toUpperCase() === CONCIERGE;

/** What the price is made of. */
export function CheckoutOrderSummary({ totalPayment, breakPoints, loading }: Props) {
  if (loading) {
    return (
      <Section>
        <CheckoutOrderSummaryLoader />
      </Section>
    );
  }
  const others = breakPoints.filter((line) => !isPlan(line));
  // The total has the discounts in it already: with them below, only the plan's own price adds up.
  const plan = others.some(({ discount }) => discount) ? breakPoints.find(isPlan)?.value : undefined;
  return (
    <Section title="Order summary">
      <View style={{ gap: space(2.5) }}>
        <AmountRow label="Item total" value={asWritten('₱ ', plan ?? totalPayment)} />
        {others.map(({ alias, value, discount }) => (
          <AmountRow key={alias} label={alias ?? ''} value={asWritten(discount ? '- ₱ ' : '₱ ', value)} isDiscount={discount ?? false} />
        ))}
      </View>
    </Section>
  );
}
