/*
 * Loads one order, keeps it current while the page is in view, and lets the customer withdraw it.
 * The query's answer goes through readOrder, and the result feeds the header, the parts drawn by
 * content and the modal. The footer's button only sets asks; from there the modal runs either
 * withdraw, which sends the mutation and asks for the order again, or keep, which just closes it.
 * For a transaction from the history the same page takes another title and another top block.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { Colors } from '../../assets/colors';
import { vlrBag } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { useLinkedBack } from '../../components/buttons/useLinkedBack';
import { GetHelp } from '../../components/header/GetHelp';
import { CommonHeader } from '../../components/layout/CommonHeader';
import { PageState } from '../../components/layout/PageState';
import { ListMessage } from '../../components/lists/ListMessage';
import { useAction } from '../../components/useAction';
import { useOnReturn } from '../../components/useOnReturn';
import { GET_ORDER_DETAILS, PharmacyCancelOrder } from '../../graphql/OrderDetails';
import { useParams } from '../../navigation/useParams';
import { showAlert } from '../../platform/alert';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { client } from '../../services/client';
import { actTillDone } from '../../services/failure';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { errorText } from '../../utils/errorText';
import { type Order, readOrder } from './order';
import { CancelModal } from './parts/CancelModal';
import { Delivery } from './parts/Delivery';
import { OrderedItems } from './parts/OrderedItems';
import { OrderFooter } from './parts/OrderFooter';
import { PaymentRows } from './parts/PaymentRows';
import { StatusBlock, TransactionHeader } from './parts/StatusBlock';

/**
 * In milliseconds, so the order is asked for every ten seconds while the page is focused.
 */
const INTERVAL = 10_000;
/** Below this height the foot would leave no room for the order. */
const SHORT = 700;

/** Where an order of medicines is, what comes, and what was paid. */
export function OrderStatusContent() {
  const { orderId, isTransactionHistory, back } = useParams('OrderStatusContent');
  const goBack = useLinkedBack(back);
  // The param may arrive as a boolean or as text: true and 'true' both count, while undefined,
  // false and 'false' do not.
  const isHistory = String(isTransactionHistory) === 'true';
  const isFocused = useIsFocused();
  // Follows the window, so turning the device can move the foot. A height of 699 puts it inside
  // the scroll, 700 keeps it fixed below.
  const isShort = useWindowDimensions().height < SHORT;
  // An interval of 0 stops the polling when another screen covers this one. With no-cache each
  // answer comes from the server, so an old status is not shown from the store.
  const { data, loading, error, refetch, askAgain } = useFreshQuery(GET_ORDER_DETAILS, {
    variables: { orderId },
    fetchPolicy: 'no-cache',
    pollInterval: isFocused ? INTERVAL : 0,
  });
  useOnReturn(() => void askAgain());
  const [asks, setAsks] = useState(false);
  // Stays undefined until an order has come, so everything outside content must read it with a
  // question mark.
  const order = data?.pharmaOrderDetails ? readOrder(data.pharmaOrderDetails) : undefined;

  // Given to actTillDone beside the mutation as the way to learn from the server whether the
  // withdrawal took hold. It reads the status as the page does, through readOrder; an answer
  // without an order counts as not withdrawn.
  async function isWithdrawn(): Promise<boolean> {
    const now = (await refetch()).data?.pharmaOrderDetails;
    return Boolean(now && readOrder(now).status === 'withdraw');
  }
  // The question closes before the request goes out, so its button cannot be pressed again
  // meanwhile. The refetch at the end has its own catch: when only that fails, askAgain is called
  // instead, and a withdrawal that went through is not reported as an error.
  const withdraw = useAction(
    async () => {
      logEventWithDefaultKey('Order_submitted_modal_withdraw', 'clicked on Yes, withdraw button');
      logEventWithDefaultKey('Order_submitted_withdraw', 'clicked on Withdraw Order button');
      setAsks(false);
      await actTillDone(() => client.mutate({ mutation: PharmacyCancelOrder, variables: { orderId, remarks: 'Customer cancelled' } }), isWithdrawn);
      await refetch().catch(() => void askAgain());
    },
    { onFailure: (failure) => showAlert({ title: 'Error', message: errorText(failure) }) },
  );

  function keep() {
    logEventWithDefaultKey('Order_submitted_modal_cancel', 'clicked on Cancel button');
    setAsks(false);
  }

  // Gets an order that is surely there, so the parts need no check for a missing one. The foot is
  // built once and placed in one of two spots, never both.
  function content(found: Order) {
    const foot = <OrderFooter order={found} isHistory={isHistory} onWithdraw={() => setAsks(true)} />;
    return (
      <>
        <ScrollView contentContainerStyle={styles.content}>
          {isHistory ? <TransactionHeader order={found} /> : <StatusBlock order={found} />}
          <Delivery order={found} wasDelivered={isHistory && found.status === 'completed'} />
          <OrderedItems order={found} />
          <PaymentRows order={found} />
          {isShort && foot}
        </ScrollView>
        {!isShort && foot}
      </>
    );
  }

  return (
    <BaseScreen backgroundColor={Colors.bgLightGray} enableInactivity>
      <CommonHeader
        bar
        cross
        title={isHistory ? 'Order details' : 'Track order'}
        about={isHistory ? undefined : order?.transactionNo}
        customFunction={goBack}
        right={<GetHelp page="Order Status Content" transactionNumber={order?.transactionNo} />}
      />
      <PageState
        of={order}
        loading={loading}
        error={error}
        refetch={refetch}
        whileLoading={<ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" style={styles.waiting} />}
        gone={<ListMessage picture={vlrBag} title="No order" />}
      >
        {content}
      </PageState>
      <CancelModal modalShow={asks} isFree={order?.isFree} onSubmitPress={withdraw.run} onCancelPress={keep} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: space(3), padding: space(4) }, waiting: { flex: 1 } });
