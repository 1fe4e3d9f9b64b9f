import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { cardSuccess, errorCard } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { goHome, goToOrders } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { IdCardStore } from '../../../stores/IdCardStore';
import { formatDate } from '../../../utils/dates';
import { peso } from '../../../utils/money';

type Store = { alias?: string; partner?: { alias?: string; logo?: { logoSignedUrl?: string } } } | null;

type PharmacyProps = { name: string; logo?: string | null; isFailed?: boolean };

const Pharmacy = ({ name, logo, isFailed = false }: PharmacyProps) => (
  <View style={styles.row}>
    <Picture source={logo} width={40} height={40} />
    <Text font="Gilroy-Bold" style={styles.name}>
      {name}
    </Text>
    <Text font="Gilroy-Bold" color={isFailed ? Colors.red : Colors.green}>
      {isFailed ? 'Failed' : 'Success'}
    </Text>
  </View>
);

/** What the pharmacies made of a paid order. */
export function TransactionOrderPayment() {
  const { priced, created, transactionId } = useParams('TransactionOrderPayment');
  const succeeded = created.successfulOrdersData ?? [];
  const failed = created.failedOrdersData ?? [];
  const isWhole = failed.length === 0;
  useBackGuard(() => true);

  useEffect(() => {
    IdCardStore.setSelectedIdCard(null);
    CheckoutStore.resetStore();
    if (isWhole) logEventWithDefaultKey('success_order_submitted', 'landed on Payment Successful Pharmacy page');
  }, [isWhole]);

  const refund = created.amountToRefund ?? 0;
  return (
    <BaseScreen>
      <ResultPage
        left={<CloseCross onPress={goHome} />}
        right={<GetHelp page="Failed Payment Process in Pharma " transactionNumber={transactionId} />}
        picture={isWhole ? cardSuccess : errorCard}
        pictureSize={68}
        title={isWhole ? 'Payment Successful' : 'Something went wrong'}
        text={
          isWhole
            ? 'Thank you! Your payment has been confirmed. Your transaction details are listed below.'
            : 'We were unable to process some of your orders. Please see details below and try again.'
        }
        notice={refund > 0 && <Text>{`${peso(refund)} will be refunded to you for what could not be ordered.`}</Text>}
        buttons={[
          { label: 'View Order', onPress: goToOrders },
          { label: 'Back to home page', plain: true, onPress: goHome },
        ]}
      >
        <View style={styles.block}>
          {failed.map(({ store, storeId }) => (
            <Pharmacy key={storeId} name={store?.name ?? ''} logo={store?.company?.logo?.signedUrl} isFailed />
          ))}
          {succeeded.map(({ orderData }) => {
            const store = orderData?.items?.[0]?.store as Store;
            return <Pharmacy key={orderData?._id} name={store?.alias ?? store?.partner?.alias ?? ''} logo={store?.partner?.logo?.logoSignedUrl} />;
          })}
        </View>
        <DetailRows
          title="Transaction Details"
          rows={[
            { label: 'Transaction No.', value: transactionId, color: Colors.primary },
            { label: 'Transaction date', value: formatDate(succeeded[0]?.transaction?.createdAt ?? new Date(), 'MMMM DD, YYYY | hh:mm A') },
            { label: 'Deliver to', value: priced.selectedAddress?.fullAddress ?? '' },
          ]}
        />
        <DetailRows
          title="Payment Details"
          rows={[
            { label: 'Item subtotal', value: peso(priced.itemSubTotal) },
            { label: 'Delivery Fee', value: peso(priced.totalDeliveryFee) },
            { label: 'Amount paid', note: '(incl. VAT)', value: peso(created.paymentDetails?.amountPaid ?? 0) },
          ]}
        />
      </ResultPage>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  block: { gap: space(3), alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  name: { flex: 1 },
});
