/*
 * Content of the sheet in which the person sets how many credits of one kind they want. The number
 * lives here while it is stepped up and down, and reaches the parent only through "Okay". Closing
 * the sheet in another way therefore leaves the parent's choice as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import type { AddOnSku } from '../../../graphql/SupportQueries';
import { SkuList } from './SkuList';

type Props = {
  sku: AddOnSku;
  /** How many are chosen already. */
  chosen: number;
  /**
   * Called once per press of "Okay", with the number then shown. Closing the sheet is the
   * receiver's task.
   */
  onChoose: (count: number) => void;
};

/** Asks how many credits of a kind are wanted. */
export function AddCreditsBottomModal({ sku, chosen, onChoose }: Props) {
  // chosen counts only when the component mounts; a later change of the prop wouldn't move the
  // number. The parent therefore gives it a key made of the kind and its count, which mounts it
  // afresh.
  const [count, setCount] = useState(chosen);
  // "One less" is disabled at 0, so the number can't turn negative; there is no upper limit. The
  // card above gets undefined instead of 0, which hides its badge, so the badge appears from 1 on.
  return (
    <View style={styles.sheet}>
      <Text role="heading" font="Gilroy-Bold" size="lg">
        How many do you want?
      </Text>
      <SkuList sku={sku} count={count > 0 ? count : undefined} />
      <View style={styles.stepper}>
        <Press aria-label="One less" disabled={count === 0} onPress={() => setCount(count - 1)} hitSlop={8} style={styles.step}>
          <Icon name="minus" size={20} color={Colors.primary} />
        </Press>
        <Text font="Gilroy-Bold" size="2xl" align="center" style={styles.count}>
          {count}
        </Text>
        <Press aria-label="One more" onPress={() => setCount(count + 1)} hitSlop={8} style={styles.step}>
          <Icon name="plus" size={20} color={Colors.primary} />
        </Press>
      </View>
      <NextButton title="Okay" onPress={() => onChoose(count)} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: space(3), paddingHorizontal: space(5), paddingBottom: space(4) },
  stepper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(4) },
  step: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, backgroundColor: Colors.disabledPrimary },
  count: { minWidth: 48 },
});
