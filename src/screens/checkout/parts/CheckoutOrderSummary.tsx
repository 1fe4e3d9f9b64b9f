/*
 * Lists the parts of a consultation's price, one row for each line it is given and in that order.
 * It doesn't add up or check amounts; the caller passes the lines and says with isOld when they
 * are out of date.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import type { ConsultationOrderSummaryQuery } from '../../../graphql/ConsultationQueries.generated';
import { Section } from '../../../components/checkout/Section';
import { asWritten } from '../../../utils/money';

/**
 * The generated type lets both the summary and its breakdown be null, so each is unwrapped before
 * the type of one entry is taken.
 */
type Line = NonNullable<NonNullable<ConsultationOrderSummaryQuery['consultationOrderSummary']>['breakdown']>[number];

/** What the price is made of. Greyed while another price is asked for. */
export function CheckoutOrderSummary({ lines, isOld }: { lines: readonly Line[]; isOld: boolean }) {
  return (
    <Section title="Order Summary">
      <View style={[styles.lines, isOld && styles.old]}>
        {lines.map(({ alias, type, code, discount, value }) => {
          // The two tests are independent: type 'promo' brings the code and the primary colour,
          // `discount` the minus. A discount of another type thus reads "-₱" in black, without a
          // code.
          const isPromo = type === 'promo';
          return (
            <View key={alias} style={styles.line}>
              <View style={styles.label}>
                <Text color={Colors.secondaryBlack}>{alias}</Text>
                {isPromo && (
                  <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
                    {code}
                  </Text>
                )}
              </View>
              <Text font="Gilroy-SemiBold" color={isPromo ? Colors.primary : Colors.black}>{asWritten(discount ? '-₱' : '₱', value)}</Text>
            </View>
          );
        })}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space(2.5) },
  old: { opacity: 0.4 },
  line: { flexDirection: 'row', gap: space(4) },
  label: { flex: 1, gap: 2 },
});
