import { View } from 'react-native';

import { space } from '../../../assets/tokens';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { Section } from '../../../components/checkout/Section';
import { CONCIERGE } from '../packages/useBundles';

type Line = { alias?: string | null; value?: unknown; discount?: boolean | null };

type Props = {
  totalPayment: string | undefined;
  breakPoints: readonly Line[];
  /** Another price is asked for. */
  isOld: boolean;
};

/** What the price is made of. The plan's own line says no more than the total. */
export const CheckoutOrderSummary = ({ totalPayment, breakPoints, isOld }: Props) => (
  <Section title="Order summary">
    <View style={{ gap: space(2.5), opacity: isOld ? 0.4 : 1 }}>
      <AmountRow label="Item total" value={`₱ ${totalPayment}`} />
      {breakPoints
        .filter(({ alias }) => (alias ?? '').toUpperCase() !== CONCIERGE)
        .map(({ alias, value, discount }) => (
          <AmountRow key={alias} label={alias ?? ''} value={`${discount ? '- ' : ''}₱ ${value}`} isDiscount={discount ?? false} />
        ))}
    </View>
  </Section>
);
