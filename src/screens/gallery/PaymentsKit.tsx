/*
 * Takes an amount, joins it with an order code into an event id and hands the payment to
 * usePayment, whose stage decides what is drawn. Before a payment the form shows; once one runs,
 * fails, succeeds or ends unclear, a matching page replaces the form. The component stays mounted
 * through these changes, so the amount and the order outlast them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { cardSuccess } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { NextButton } from '../../components/buttons/NextButton';
import { TextField } from '../../components/inputs/TextField';
import { CommonHeader } from '../../components/layout/CommonHeader';
import { PageFoot } from '../../components/layout/PageFoot';
import { ResultPage } from '../../components/layout/ResultPage';
import { CheckoutProcessingPayment } from '../../components/payments/CheckoutProcessingPayment';
import { PaymentFailed } from '../../components/payments/PaymentFailed';
import { PaymentOptionsContainer } from '../../components/payments/PaymentOptionsContainer';
import { PaymentUnknown } from '../../components/payments/PaymentUnknown';
import { Text } from '../../components/Text';
import { useAction } from '../../components/useAction';
import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../navigation/useParams';
import { initializePayment } from '../../services/payments/consultation';
import { findPayment } from '../../services/payments/readPayment';
import { usePayment } from '../../services/payments/usePayment';
import { peso } from '../../utils/money';

/** An order that the stand-in backend sells for any amount. */
const newOrder = () => Math.random().toString(36).slice(2, 8).padEnd(6, '0');

/** Pays any amount by every method, as a checkout does. */
export function PaymentsKit() {
  const navigation = useNavigation();
  const [amount, setAmount] = useState('500');
  const params = useParams('PaymentsKit');
  // Without an order in the params, useState gets the function newOrder and calls it on the first
  // render only. An order from the params is taken as it is, and later params do not change this
  // state.
  const [order, setOrder] = useState(params?.order ?? newOrder);
  // Number() evens out the typed text: "500" and "500.0" both give demo-500-ab12cd for the order
  // ab12cd. An empty field counts as 0.
  const eventId = `demo-${Number(amount)}-${order}`;
  const { stage, isExpired, pay, chooseAgain } = usePayment({
    amount: Number(amount),
    // start and find must speak of the same order, though they write it differently: for 500 and
    // ab12cd, start sends demo-500-ab12cd and find asks for DEMO-AB12CD.
    start: (method) => initializePayment({ eventId, serviceType: 'on_demand_video_gp', price: Number(amount) }, method),
    find: () => findPayment(`DEMO-${order.toUpperCase()}`),
    // The target is this same page, since the "paid" stage draws the result here.
    onPaid: () => navigation.navigate('PaymentsKit'),
  });
  const { run, busy } = useAction(pay, { spinner: false });

  // These returns stand after all hooks, so every stage calls the same hooks in the same order. A
  // way back is given at "gateway" but not at "started".
  if (stage === 'started' || stage === 'gateway') {
    return <CheckoutProcessingPayment goBack={stage === 'gateway' ? chooseAgain : undefined} />;
  }
  if (stage === 'earlier' || stage === 'unknown') return <PaymentUnknown stage={stage} onLeave={navigation.goBack} goBack={chooseAgain} />;
  if (stage === 'failed') return <PaymentFailed onclose={navigation.goBack} tryAgain={chooseAgain} isExpired={isExpired} />;
  if (stage === 'paid') {
    return <ResultPage picture={cardSuccess} title={`${peso(amount)} paid`} text={eventId} buttons={[{ label: 'Okay', onPress: navigation.goBack }]} />;
  }
  return (
    <BaseScreen>
      <CommonHeader title="Pay an amount" />
      <ScrollView contentContainerStyle={styles.content}>
        <TextField
          label="Amount"
          value={amount}
          onChangeText={(text) => {
            setAmount(text);
            // Each edit brings a new order, so going from 500 to 5000 does not reuse the reference
            // of an earlier try.
            setOrder(newOrder());
          }}
          inputMode="decimal"
        />
        <PaymentOptionsContainer onSelectPress={() => navigation.navigate('PaymentMethod', { amount })} />
        <Text>{eventId}</Text>
      </ScrollView>
      <PageFoot>
        <NextButton title={`Pay ${peso(amount)}`} onPress={run} busy={busy} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: space(5), padding: space(5) } });
