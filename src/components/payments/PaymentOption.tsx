import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { GET_TOKENIZED_PAYMENT_CARDS } from '../../graphql/PaymentQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { paysByBank, PaymentStore } from '../../stores/PaymentStore';
import { lineSlop } from '../../utils/hitSlop';
import { Press } from '../buttons/Press';
import { Section } from '../checkout/Section';
import { ListFailure } from '../lists/ListFailure';
import { Shimmer } from '../lists/Shimmer';
import { Text } from '../Text';
import { PaymentOptionsContainer } from './PaymentOptionsContainer';

type Props = {
  /** Whether another way to pay can be chosen. */
  selectnew?: boolean;
  /** Whether wallets pay as well. */
  isEWallet?: boolean;
  /** Nothing is due. */
  disable?: boolean;
  /** Whether the account's first card pays until another is chosen. */
  startsWithDefault?: boolean;
};

/** How a plan is paid. The choice is in `PaymentStore`, where the payment finds it. */
export function PaymentOption({ selectnew = true, isEWallet = false, disable = false, startsWithDefault = false }: Props) {
  const navigation = useNavigation();
  const { paymentMethod } = useSnapshot(PaymentStore.store);
  const { data, loading, error, refetch } = useFreshQuery(GET_TOKENIZED_PAYMENT_CARDS, { fetchPolicy: 'cache-and-network' });
  // Another checkout may have left a wallet behind.
  useEffect(() => {
    const method = PaymentStore.store.paymentMethod;
    if (!isEWallet && method && !paysByBank(method)) PaymentStore.resetPayment();
  }, [isEWallet]);

  const primary = startsWithDefault ? data?.tokenizedPaymentCards?.find(({ isDefault }) => isDefault) : undefined;
  useEffect(() => {
    if (primary && !PaymentStore.store.paymentMethod) PaymentStore.setTokenizedCard(primary);
  }, [primary]);

  const choose = () => navigation.navigate('PaymentMethod', { plan: { wallets: isEWallet } });
  const change = selectnew && (
    <Press onPress={choose} disabled={disable} hitSlop={lineSlop} style={disable && styles.off}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Change payment
      </Text>
    </Press>
  );

  function content() {
    if (disable) return <Text color={Colors.secondaryBlack}>No payment needed</Text>;
    if (loading) return <Shimmer height={56} radius={10} />;
    // Unread cards aren't none: the first of them would have been chosen.
    if (startsWithDefault && error && !data && !paymentMethod) return <ListFailure error={error} refresh={refetch} />;
    return <PaymentOptionsContainer inSentenceCase onSelectPress={selectnew ? choose : undefined} />;
  }

  return (
    <Section title="Payment option" right={change}>
      <View>{content()}</View>
    </Section>
  );
}

const styles = StyleSheet.create({ off: { opacity: 0.4 } });
