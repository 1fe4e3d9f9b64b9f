/*
 * Tells the person that a voucher was accepted and which plan came of it, with a button that
 * closes the sheet. The data is either the service's own answer or what useClaim has put together
 * from the held plans after a lost answer; both have the shape of Claimed, so nothing here needs
 * to know which it was.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { successCard } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { ClaimedVoucher } from '../graphql/ClaimSubscriptionVoucher';

type Details = NonNullable<ClaimedVoucher['subscriptionDetails']>;

/** What is told of a claim. */
export type Claimed = Pick<ClaimedVoucher, 'success' | 'message'> & {
  /**
   * Narrowed to the fields that are drawn below. The full type would ask for a request, a start
   * date and more, which useClaim doesn't have when it builds a claim from a held plan.
   */
  subscriptionDetails: (Pick<Details, 'end_date'> & { subscription: Pick<NonNullable<Details['subscription']>, 'name' | 'description'> | null }) | null;
};

/** The plan that a voucher has brought: the content of a sheet. */
export function VoucherDetails({ data, handleOkay }: { data: Claimed; handleOkay: () => void }) {
  // The details may be null even for a success. The empty object then leaves both names undefined:
  // the card shows no plan name or description, and nothing after "Expiry date:".
  const { subscription, end_date } = data.subscriptionDetails ?? {};
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <Picture source={successCard} width={68} height={68} />
      <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
        {data.message}
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        You may start using the entitlements from this plan
      </Text>
      <View style={styles.card}>
        <Text font="Gilroy-Bold" size="lg">
          {subscription?.name}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          {subscription?.description}
        </Text>
        <Text font="Gilroy-SemiBold" size="xs" color={Colors.textWarning}>
          Expiry date: {end_date}
        </Text>
      </View>
      <View style={styles.button}>
        <NextButton title="Okay" onPress={handleOkay} />
      </View>
    </SheetScrollView>
  );
}

/**
 * The content is centred, so the card and the button stretch themselves to get its full width.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: space(4), padding: space(6) },
  card: { alignSelf: 'stretch', gap: space(1), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  button: { alignSelf: 'stretch' },
});
