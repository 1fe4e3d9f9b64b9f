/*
 * Lists the account's saved cards and leads to the page of each, or to adding a new one.
 * PaymentLink picks what stands under the shared heading from the state of the query.
 * PaymentMethodAdd and an empty list both show the same row for a new card, and that row opens the
 * form.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { AddCardLogo, IconOpenDetails, toastIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Separator } from '../../../components/layout/Separator';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { BoxToast, showToast } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { lastDigits } from '../../../services/payments/methods';
import { PaymentSetting } from '../PaymentSetting';
import { useSavedCards } from '../useSavedCards';
import { cardDetails, findImages } from './cardDetails';

/**
 * Travels in the params of LinkSettings as `onDelete` and is called there after a deletion. It
 * sits outside the component as it needs nothing from it.
 */
const tellDeleted = () => showToast(<BoxToast message="Payment option deleted" icon={toastIcon} />, { closeOthers: true });

/** The cards that the account holds. */
export function PaymentLink() {
  const navigation = useNavigation();
  const { cards, loading, error, refetch } = useSavedCards();

  // The order of the checks matters. Loading and failure come before the empty case, or an account
  // whose cards haven't arrived would look like one without cards.
  function content() {
    if (loading) return <ShimmerLoading type="list" iconType="creditCard" />;
    if (error) return <ListFailure title="Your cards could not be loaded" error={error} refresh={refetch} />;
    if (cards.length === 0) return <EmptyPaymentMethod />;
    // The separator stands above each row but the first, so three cards have two. Month, year and
    // number are shaped by `cardDetails` on the press, and the next page needs no query to show
    // them.
    return cards.map((card, n) => (
      <View key={card.id}>
        {n > 0 && <Separator />}
        <PaymentSetting
          image={findImages(card.paymentProcessor).logo}
          title={card.paymentProcessor ?? ''}
          details={lastDigits(card.maskedCardNumber)}
          isDefault={card.isDefault ?? false}
          button={<Picture source={IconOpenDetails} width={6} height={12} />}
          onPress={() => navigation.navigate('LinkSettings', cardDetails(card, tellDeleted))}
        />
      </View>
    ));
  }

  // The button at the foot appears only beside cards. Without them the row for a new card is
  // already in the page, and a second way there would be one too many.
  return (
    <BaseScreen enableInactivity>
      <Page>{content()}</Page>
      {cards.length > 0 && (
        <PageFoot>
          <NextButton title="Add payment method" onPress={() => navigation.navigate('PaymentMethodAdd')} />
        </PageFoot>
      )}
    </BaseScreen>
  );
}

/** The ways to pay that can be added. */
export function PaymentMethodAdd() {
  // Reached from the foot of the list, so the row for a new card is shown here whether or not the
  // account has cards.
  return (
    <BaseScreen enableInactivity>
      <Page>
        <Text color={Colors.secondaryBlack}>Manage payment method</Text>
        <EmptyPaymentMethod />
      </Page>
    </BaseScreen>
  );
}

/**
 * The frame of both pages. The heading scrolls with the content, while the foot of PaymentLink
 * lies outside and stays in view.
 */
function Page({ children }: { children: React.ReactNode }) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ProfileHeader viewProfile={false} />
      <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.title}>
        Payments
      </Text>
      {children}
    </ScrollView>
  );
}

/**
 * Fetches the navigation itself, so both pages can place it without passing anything.
 */
function EmptyPaymentMethod() {
  const navigation = useNavigation();
  // Only looks like a button. The press belongs to the row around it, so a touch on "Add" and one
  // beside it do the same.
  const add = (
    <View style={styles.add}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Add
      </Text>
    </View>
  );
  return (
    <PaymentSetting
      image={AddCardLogo}
      title="Credit/Debit card"
      details="Visa, Mastercard"
      button={add}
      onPress={() => navigation.navigate('CreditDebitAdd')}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: space(5), paddingBottom: space(6) },
  title: { marginTop: space(3), marginBottom: space(2) },
  add: { width: 65, height: 31, alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: Colors.disabledPrimary },
});
