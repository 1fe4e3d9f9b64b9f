/*
 * Shows how a purchase of the plan ended. The route's type picks the page: 'success' gives the
 * receipt, anything else the failure. The receipt opens with what the params carry and fills in
 * from two answers, the snapshot of the transaction and the bundles, either of which may be
 * missing. The checkout also uses the failure page directly, without going through the route.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { defaultCardType, successCard } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { Receipt } from '../../../components/layout/Receipt';
import { ResultPage } from '../../../components/layout/ResultPage';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { receiptLogo } from '../../../services/payments/methods';
import { formatDate } from '../../../utils/dates';
import { peso } from '../../../utils/money';
import { SUBSCRIPTION_SNAPSHOTS } from '../graphql/ConciergeSubscriptionQueries';
import { CONCIERGE, useBundles } from '../packages/useBundles';
import type { ConciergeScreens } from '../routes';
import { CheckoutOrderSummaryLoader } from './CheckoutLoader';
import { ConciergeCard } from './ConciergeCard';
import { useLandingEvent } from './useLandingEvent';
import { BoughtCard } from '../parts/BoughtCard';
import { PackageFailed } from '../parts/PackageFailed';

/**
 * All are optional because the route may come without params. A missing tryAgain becomes a
 * function that does nothing.
 */
type Failed = { tryAgain?: () => void; transactionId?: string; isExpired?: boolean };

/** Says that the plan's payment did not go through. */
export function ConciergeTransactionFailed({ tryAgain = () => {}, ...payment }: Failed) {
  useLandingEvent('concierge_details_page');
  return (
    <BaseScreen>
      <PackageFailed helpPage="Concierge Payment Failed" {...payment} tryAgain={tryAgain} goHome={() => resetTo('Dashboard')} />
    </BaseScreen>
  );
}

const leave = () => resetTo('Dashboard', 'ConcierceScreen');
/**
 * Resets the navigation instead of pushing a page. ConciergeAvailInfo is the only route in the
 * nested state, so no finished checkout lies beneath it to go back to. The checkout uses this too,
 * when its notice about a plan already held is closed.
 */
export const showPlan = () => resetTo('Dashboard', { name: 'ConciergeNav', state: { routes: [{ name: 'ConciergeAvailInfo' }] } });

function ConciergeTransactionSuccess({ transactionId, amount, purchase }: { transactionId?: string; amount?: number; purchase?: string }) {
  // The state's initializer runs on the first render only, so the time shown stands still while
  // the queries answer and the page renders again.
  const [now] = useState(() => formatDate(new Date(), 'dddd, MMMM D, YYYY h:mm A'));
  // The snapshot is found by the transaction's id, so without one there are no variables to give.
  // The row with the transaction number is left out then as well.
  const { data, loading } = useFreshQuery(SUBSCRIPTION_SNAPSHOTS, transactionId ? { variables: { transactionId }, fetchPolicy: 'network-only' } : undefined);
  const { bundles, loading: isAsking } = useBundles();
  const expiry = bundles.find(({ name }) => name === CONCIERGE)?.expiryDate;
  // An empty text means that no date is known. The card's note is undefined only while the bundles
  // are still loading without a date, which keeps "not yet" apart from "none"; a date already at
  // hand stays visible during a reload.
  const until = expiry ? `Active until: ${formatDate(expiry, 'MMM D, YYYY')}` : '';
  useLandingEvent('concierge_details_page');
  // The snapshot wins over the route's params: with a totalPayment of 150 there and an amount of
  // 200 here, 150 is shown. The payment block is drawn only when the formatted total is not empty.
  const paid = data?.subscriptionSnapshot;
  // Of a package that another phone has paid for, nobody knows the amount.
  const total = peso(paid?.totalPayment ?? amount);
  // Title, card and button are drawn at once and only the details below them wait for the
  // snapshot, so a slow answer doesn't keep the buyer from leaving.
  return (
    <BaseScreen>
      <Receipt purchase={purchase} onBack={leave}>
        <ResultPage
          right={<GetHelp page="Concierge Transaction Success" transactionNumber={transactionId} />}
          picture={successCard}
          pictureSize={68}
          title="Transaction Success"
          text="Thank you for choosing VeloraMD"
          buttons={[{ label: 'Okay', onPress: leave }]}
        >
          <BoughtCard note={isAsking && !until ? undefined : until} onDetails={showPlan}>
            <ConciergeCard height={140} />
          </BoughtCard>
          {loading ? (
            <CheckoutOrderSummaryLoader />
          ) : (
            <>
              <DetailRows
                title="Transaction Details"
                rows={[
                  ...(transactionId ? [{ label: 'Transaction No.', value: paid?.transactionId ?? transactionId, color: Colors.primary }] : []),
                  { label: 'Transaction date', value: now },
                ]}
              />
              {total !== '' && (
                <DetailRows
                  title="Payment Details"
                  rows={[
                    {
                      label: 'Amount to paid',
                      note: '(incl. VAT)',
                      isTotal: true,
                      value: (
                        <View style={styles.paid}>
                          <Picture source={receiptLogo(paid?.paymentMethod) ?? defaultCardType} width={20} height={20} />
                          <Text font="Gilroy-Bold" size="md">{total}</Text>
                        </View>
                      ),
                    },
                  ]}
                />
              )}
            </>
          )}
        </ResultPage>
      </Receipt>
    </BaseScreen>
  );
}

/** How the purchase of the concierge's plan ended. */
export function ConciergeTransactionDetails() {
  // After a payment, useConciergePayment sends the type 'success', with purchase, transaction id
  // and amount if it found the purchase. Without params the type is undefined, and the failure
  // page is shown.
  const { type, tryAgain, transactionId, amount, purchase } = useRoute<RouteProp<ConciergeScreens, 'ConciergeTransactionDetails'>>().params ?? {};
  if (type === 'success') return <ConciergeTransactionSuccess transactionId={transactionId} amount={amount} purchase={purchase} />;
  return <ConciergeTransactionFailed tryAgain={tryAgain} transactionId={transactionId} />;
}

const styles = StyleSheet.create({
  paid: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
