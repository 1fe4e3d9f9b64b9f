/*
 * Draws one held plan as a wallet card: background art, logo, plan name, an optional line beneath,
 * and a badge when a bill is due. The plan's state picks the art through `artOf`; the content is
 * built once and then wrapped in a button or a plain view. Without a plan the card still draws,
 * with the default art and no name.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { planBillDue, planDefault, planEssential, planLegacy, planLogo } from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import type { HeldPlan } from '../../graphql/AccountQueries';
import { isBillDue } from '../../services/plans/billDue';
import { isEssential } from '../../services/plans/planPrice';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Props = {
  currentPlan?: HeldPlan;
  /** The line under the name. */
  expires?: string;
  height?: number;
  onPress?: () => void;
};

/**
 * The order decides: a due bill beats legacy, and legacy beats the essential check, so a legacy
 * plan with a bill due gets `planBillDue`. The number is an image asset's reference, as the
 * platform's bundler gives it.
 */
function artOf({ isLegacy, subscriptionPlan, ...plan }: HeldPlan): number {
  if (isBillDue(plan)) return planBillDue;
  if (isLegacy) return planLegacy;
  return isEssential(subscriptionPlan) ? planEssential : planDefault;
}

/** A plan that the person holds, as a card of their wallet. */
export function SubscriptionCard({ currentPlan, expires, height = 160, onPress }: Props) {
  const content = (
    <>
      <Picture source={currentPlan ? artOf(currentPlan) : planDefault} width="100%" height={height} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Picture source={planLogo} width={105} height={30} />
      <Text font="Gilroy-BoldItalic" size="2xl" color={Colors.white} align="center" numberOfLines={2}>
        {currentPlan?.subscriptionPlan?.name}
      </Text>
      {expires ? (
        <Text size="xs" color={Colors.white} numberOfLines={1}>
          {expires}
        </Text>
      ) : null}
      {currentPlan?.nextDate && isBillDue(currentPlan) && <BillDueCard />}
    </>
  );
  // Both wrappers take this same style, so the card keeps its shape with or without `onPress`.
  const style = [styles.card, { height }];
  return onPress ? (
    <Press onPress={onPress} style={style}>
      {content}
    </Press>
  ) : (
    <View style={style}>{content}</View>
  );
}

function BillDueCard() {
  return (
    <View style={styles.due}>
      <Icon name="alert" size={16} color={Colors.white} />
      <Text font="Gilroy-Bold" size="xs" color={Colors.white}>
        Bill Due
      </Text>
    </View>
  );
}

/**
 * `overflow` clips the absolutely placed art to the rounded corners. The badge is absolute too, so
 * it does not push the centred name aside.
 */
const styles = StyleSheet.create({
  card: {
    width: '95%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    paddingHorizontal: space(6),
    borderRadius: radii.panel,
    overflow: 'hidden',
  },
  due: {
    position: 'absolute',
    top: space(3),
    right: space(3),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingHorizontal: space(3),
    paddingVertical: 5,
    borderRadius: 100,
    backgroundColor: Colors.red,
  },
});
