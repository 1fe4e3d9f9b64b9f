/*
 * The checkout page for leaving a plan. The plan comes with the navigation parameters and its
 * quote from a query; feeOf makes of the quote the one amount that the cards, the button and the
 * payment share. useFeePayment carries the payment out, and whenever planPaymentPage gives a page
 * for its state, that page takes the place of the checkout.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListMessage } from '../../../components/lists/ListMessage';
import { LoadingSpinner } from '../../../components/overlays/LoadingSpinner';
import { AmounToPay } from '../../../components/payments/AmounToPay';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { planPaymentPage } from '../../../components/plans/planPaymentPage';
import { Text } from '../../../components/Text';
import { PreTerminationFee } from '../../../graphql/SupportQueries';
import { useParams } from '../../../navigation/useParams';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { PlanNotFound } from '../current/PlanNotFound';
import { feeOf } from './fee';
import { FeeCard, ItemTotal } from './FeeCard';
import { lossText } from './lossText';
import { useFeePayment } from './useFeePayment';

/** What leaving a plan costs, and the way to pay it. The plan ends with the payment. */
export function UnSubscribePlan() {
  // Opened without parameters, both are undefined: nothing is asked about a fee, and PlanNotFound
  // is shown. deleteType isn't used on this page but goes on to the receipt.
  const { plan, deleteType } = useParams('UnSubscribePlan') ?? {};
  // Each visit asks anew: a fee from before may have grown.
  const { data, loading, error, refetch } = useFreshQuery(PreTerminationFee, plan && { variables: { subsId: plan.id }, fetchPolicy: 'network-only' });
  const quote = data?.preTerminationFee;
  // Undefined and 0 differ: the first means that the fee isn't known, the second that nothing is
  // due.
  const fee = feeOf(quote);
  // askPrice fetches the quote again instead of repeating the fee on the page, so its figure may
  // differ from the one shown. What isn't taken out here, stage and chooseAgain, goes to
  // planPaymentPage.
  const { leave, busy, ...payment } = useFeePayment(plan, { fee, askPrice: async () => feeOf((await refetch()).data?.preTerminationFee) }, deleteType);

  // This return has to stay below the hooks: React needs the same ones in each render, also in
  // those where a payment page is shown.
  const page = planPaymentPage(payment);
  if (page) return page;

  const spinner = (
    <View style={styles.veil}>
      <LoadingSpinner />
    </View>
  );
  const unread = <ListMessage title="The fee could not be read" text="Before it is known, nothing can be paid or cancelled." onRetry={refetch} />;
  return (
    <BaseScreen backgroundColor={Colors.lightGrayer}>
      <ProfileHeader title="checkout" viewProfile={false} style={styles.header} />
      {plan ? (
        <PageState of={fee} loading={loading} error={error} refetch={refetch} whileLoading={spinner} gone={unread}>
          {(due) => (
            <>
              <ScrollView contentContainerStyle={styles.content}>
                <FeeCard quote={quote!} fee={due} />
                <Text color={Colors.secondaryBlack} align="center">
                  {lossText(plan)}
                </Text>
                <PaymentOption disable={due <= 0} />
                <ItemTotal amount={due} />
              </ScrollView>
              <AmounToPay amount={due} busy={busy} onPayment={leave} />
            </>
          )}
        </PageState>
      ) : (
        <PlanNotFound />
      )}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  // Over the header too, whose arrow goes on working.
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  content: { gap: space(3), padding: space(4) },
});
