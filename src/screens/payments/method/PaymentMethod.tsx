/*
 * Lists the ways to pay a checkout and puts the pick into PaymentStore. Saved cards and payment
 * methods come from two separate queries, and a plan in the route's params narrows the wallets.
 * Choosing a card or a wallet sets the store and goes back, so the choice travels through the
 * store and not as a navigation result. A new card is taken on a page of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AddCardLogo, IconOpenDetails } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Separator } from '../../../components/layout/Separator';
import { ListMessage } from '../../../components/lists/ListMessage';
import { Shimmer } from '../../../components/lists/Shimmer';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { GET_PAYMENT_METHODS, type SavedCard } from '../../../graphql/PaymentQueries';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { getCardImage, getPaymentDisplay, isNamed, lastDigits } from '../../../services/payments/methods';
import { paysByBank, PaymentStore, type PaymentMethod as Method } from '../../../stores/PaymentStore';
import { errorText } from '../../../utils/errorText';
import { PaymentSetting } from '../PaymentSetting';
import { useSavedCards } from '../useSavedCards';

/** How a checkout is paid: by a saved card, a new one or a wallet. */
export function PaymentMethod() {
  const navigation = useNavigation();
  // This `loading` holds back the whole list, because the cards stand at its top. The wallets come
  // last, so they can load behind a shimmer of their own without moving anything above them.
  const { cards, loading, error, refetch } = useSavedCards();
  const methods = useFreshQuery(GET_PAYMENT_METHODS, { fetchPolicy: 'cache-first' });
  // An entry without a name becomes an empty array, which flatMap drops: the names A, null and B
  // give [A, B]. Missing data gives an empty list, so the filter below needs no check.
  const names = methods.data?.paymentMethods?.paymentMethods?.flatMap(({ name }) => name ?? []) ?? [];
  const plan = useParams('PaymentMethod')?.plan;
  // Bank methods and GRATIS are left out in either case. With a plan, its `wallets` must be truthy
  // and isNamed must accept the name too, so a plan without wallets leaves this list empty.
  const wallets = names.filter((name) => !paysByBank(name) && name !== 'GRATIS' && (!plan || (plan.wallets && isNamed(name)))) as Method[];

  // The store is set before going back, so the choice is already there when the earlier page shows
  // again.
  function chooseCard(card: SavedCard) {
    PaymentStore.setTokenizedCard(card);
    navigation.goBack();
  }

  function chooseWallet(name: Method) {
    // Only the short word goes to the log: PH_ABC is logged as payment_abc with "clicked ABC". The
    // store gets the full name, which is what the rest of the payment works with.
    const word = name.replace('PH_', '');
    // A wallet chosen for a plan isn't logged here, whereas addCard logs with or without a plan.
    if (!plan) logEventWithDefaultKey(`payment_${word.toLowerCase()}`, `clicked ${word}`);
    PaymentStore.setPaymentMethod(name);
    navigation.goBack();
  }

  function addCard() {
    logEventWithDefaultKey('payment_card', 'clicked Credit/Debit Card');
    // The presence of a plan is all that the next page learns of it. There it makes the token one
    // for multiple use and changes where success and failure lead.
    navigation.navigate('PaymentMethodConsultationAdd', { isReusable: plan !== undefined });
  }

  // If both queries failed, the text is that of the cards' error. The retry still repeats
  // whichever query failed and leaves the other alone, and what did load stays on the page above
  // the message.
  const isFailed = error ?? methods.error;
  // The wallets' shimmer is tested with `!== false`, so it also shows when there is no plan; only
  // a plan that rules wallets out hides it. The first title is singular only for a plan with
  // exactly one card.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.header}>
        <CloseCross onPress={navigation.goBack} />
        <Text role="heading" font="Gilroy-Bold" size="xl" numberOfLines={1} style={styles.title}>
          Select payment method
        </Text>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {/* What comes late would push the others down, under the finger. */}
        {loading ? (
          <ShimmerLoading type="list" iconType="" />
        ) : (
          <>
            {cards.length > 0 && <Title>{plan && cards.length === 1 ? 'Saved payment' : 'Saved payments'}</Title>}
            {cards.map((card) => (
              <View key={card.id}>
                <PaymentSetting
                  image={getCardImage(card.maskedCardNumber)}
                  title={card.paymentProcessor ?? ''}
                  details={lastDigits(card.maskedCardNumber)}
                  isDefault={card.isDefault ?? false}
                  onPress={() => chooseCard(card)}
                />
                <Separator />
              </View>
            ))}
            {cards.length > 0 && <Title>Other payment method</Title>}
            <PaymentSetting
              image={AddCardLogo}
              title="Credit/Debit card"
              details="Visa, Mastercard"
              button={<Picture source={IconOpenDetails} width={6} height={12} />}
              onPress={addCard}
            />
            <Separator />
            {methods.loading && plan?.wallets !== false && <Shimmer height={64} />}
            {wallets.map((name) => {
              const { label, logoSrc } = getPaymentDisplay(name);
              return (
                <View key={name}>
                  <PaymentSetting image={logoSrc} title={label} onPress={() => chooseWallet(name)} />
                  <Separator />
                </View>
              );
            })}
            {isFailed && (
              <ListMessage
                title="Not everything could be loaded"
                text={errorText(isFailed)}
                onRetry={() => Promise.all([error && refetch(), methods.error && methods.refetch()])}
              />
            )}
          </>
        )}
      </ScrollView>
    </BaseScreen>
  );
}

/**
 * Has the heading role, so that assistive technology can tell the list's sections apart.
 */
const Title = ({ children }: { children: string }) => (
  <Text role="heading" font="Gilroy-Bold" size="md" color={greys['gray.500']} style={styles.section}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(1), paddingLeft: space(3), paddingRight: space(5) },
  title: { flexShrink: 1 },
  content: { paddingHorizontal: space(5), paddingBottom: space(8) },
  section: { marginTop: space(4) },
});
