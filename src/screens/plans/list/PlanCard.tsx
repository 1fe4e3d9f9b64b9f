/*
 * Draws one plan of the list as a card that can be pressed. The plan's fields come in as the props
 * themselves, and the same object is handed on to the details screen, which therefore has no need
 * to load the plan. Banner, colours, icons and lead text are derived from it through the helpers
 * of planPrice, and PriceBox gets it spread in the same way.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { benefitIcon } from '../../../components/plans/benefitIcon';
import { planColors } from '../../../components/profile/planColors';
import { Text } from '../../../components/Text';
import type { SubscriptionPlan } from '../../../graphql/AccountQueries';
import { benefitsOf, discountBanner, isEssential, leadText, planPrice } from '../../../services/plans/planPrice';
import { PriceBox } from './PriceBox';

/**
 * Runs a gradient from left to right: x goes from 0 to 1 while y stays at 0. The banner and the
 * pill share it.
 */
const across = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

/** A plan that can be bought. The whole card leads to it. */
export const PlanCard = memo(function PlanCard(plan: SubscriptionPlan) {
  // memo compares the props one by one, and here these are the plan's own fields. A card is
  // skipped when its fields are unchanged, even if the list made a new object around them.
  const navigation = useNavigation();
  const { name, tagline } = plan;
  const { isDiscounted } = planPrice(plan);
  return (
    <Press onPress={() => navigation.navigate('SubscriptionsTypeInfo', { data: plan })} style={styles.card}>
      {isDiscounted && (
        <LinearGradient {...across} colors={['#FF7D04', '#F2994A']} style={styles.banner}>
          <Text font="Gilroy-Bold" color={Colors.white} align="center">
            {discountBanner(plan)}
          </Text>
        </LinearGradient>
      )}
      <View style={styles.content}>
        <View style={styles.row}>
          <LinearGradient {...across} colors={planColors({ isPersonal: isEssential(plan) }).pill.colors} style={styles.pill}>
            <Text font="Gilroy-BoldItalic" size="xs" color={Colors.white} numberOfLines={1}>
              {name}
            </Text>
          </LinearGradient>
          <View style={styles.icons}>
            {benefitsOf(plan).map(({ id, name: benefit }) => {
              // The benefit's name is renamed to `benefit` because `name` is already the plan's in
              // this scope. It is the name that picks the icon.
              const icon = benefitIcon(benefit);
              // A benefit without an icon renders nothing, so it leaves no empty 32 by 32 place in
              // the row.
              return icon ? <Picture key={id} source={icon} width={32} height={32} /> : null;
            })}
          </View>
        </View>
        <View style={styles.texts}>
          <Text role="heading" font="Gilroy-Bold" size="2xl">
            {name}
          </Text>
          <Text color={greys['gray.500']}>{leadText(tagline)}</Text>
        </View>
        <View style={[styles.row, styles.foot]}>
          <PriceBox {...plan} />
          <Text font="Gilroy-Bold" color={Colors.primary}>
            View more
          </Text>
        </View>
      </View>
    </Press>
  );
});

/**
 * The banner repeats the card's radius at its top corners, as the card doesn't clip what is in it.
 * The pill may shrink, and with its single line a long name is cut short before it pushes the
 * icons out. In the card's last row `foot` comes after `row`, so its flex-end wins over center.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radii.panel, backgroundColor: Colors.white, boxShadow: shadows.raised },
  banner: { padding: space(2), borderTopLeftRadius: radii.panel, borderTopRightRadius: radii.panel },
  content: { gap: space(4), padding: space(5) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(3) },
  pill: { flexShrink: 1, paddingHorizontal: space(4), paddingVertical: space(1.5), borderRadius: 100 },
  icons: { flexDirection: 'row', gap: space(2) },
  texts: { gap: space(1) },
  foot: { alignItems: 'flex-end', paddingTop: space(4), borderTopWidth: 1, borderColor: Colors.lighterGray },
});
