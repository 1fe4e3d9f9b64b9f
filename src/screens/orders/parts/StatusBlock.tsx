/*
 * Shows how an order stands, in two forms that both draw on `look`, which may be absent.
 * StatusBlock leads with progress, picture and arrival and falls back to a plain heading without a
 * `look`. TransactionHeader boils the same order down to its number and one line on the outcome,
 * coloured by `status`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { iconChecked, iconRevert, iconX } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { AppProgressBar } from '../../../components/lists/AppProgressBar';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { Order } from '../order';

/** First of all: where the medicines are, and when they come. */
export const StatusBlock = ({ order: { look, arrival } }: { order: Order }) => (
  <Section>
    {look?.step !== undefined && <AppProgressBar progressDivider={4} progressPointer={look.step === 4 ? 'done' : look.step} />}
    <View style={styles.block}>
      {look && <Picture source={look.picture} width={110} height={110} />}
      {look?.step !== undefined && look.step < 4 && arrival !== '' && <Text color={Colors.secondaryBlack}>{arrival}</Text>}
      <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
        {look?.title ?? 'Order Details'}
      </Text>
      {look && (
        <Text color={Colors.secondaryBlack} align="center">
          {look.text}
        </Text>
      )}
    </View>
  </Section>
);

/** An order of the past, or on its way there: what became of it. */
export function TransactionHeader({ order: { status, look, transactionNo } }: { order: Order }) {
  // A step of 0 counts as under way too, since the test is against undefined and not for truth.
  const isUnderWay = look?.step !== undefined && status !== 'completed';
  // The first match wins, so the order of the cases matters: a withdrawn order that still has a
  // step gets the revert icon and not the look of one under way. What is left, an order without a
  // step that is neither completed nor withdrawn, ends with the red cross. The middle colour is
  // for the number, the last for the words.
  const [icon, color, textColor] =
    status === 'completed' ? [iconChecked, Colors.green, Colors.green]
    : status === 'withdraw' ? [iconRevert, Colors.secondaryBlack, Colors.black]
    : isUnderWay ? [undefined, Colors.primary, Colors.black]
    : [iconX, Colors.red, Colors.red];
  return (
    <Section>
      <View>
        <Text size="xs" color={Colors.secondaryBlack}>
          Transaction No.
        </Text>
        <Text font="Gilroy-Bold" size="lg" color={color} selectable>
          {transactionNo}
        </Text>
      </View>
      <View style={styles.outcome}>
        {icon && <Picture source={icon} width={18} height={18} />}
        <Text font="Gilroy-SemiBold" color={textColor} style={styles.words}>
          {look?.text}
        </Text>
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space(2) },
  outcome: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  words: { flex: 1 },
});
