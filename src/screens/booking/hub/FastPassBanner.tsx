/*
 * Offers the fast pass as a tappable panel under a heading, with the price at its side if there is
 * one. The amount comes as text and is parsed once; the result decides both whether the price is
 * drawn and whether its absence is logged. Tapping works without a price too.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { fastPassIcon, fastPassRibbon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { OnDemandGPPrice } from '../../../graphql/ConsultationQueries';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';

type Props = { fastPassData: OnDemandGPPrice; onPress: () => void };

/** A doctor within five minutes, for more. */
export function FastPassBanner({ fastPassData, onPress }: Props) {
  // A missing or empty amount becomes NaN, which hides the price. "499.5" is shown as "P499.50".
  const amount = Number.parseFloat(fastPassData.amount ?? '');
  // Tests for NaN and not for truth, so an amount of 0 still counts as a price and shows "P0.00".
  const isPriced = !Number.isNaN(amount);
  // Logs after the render, and not again on each later one: it runs on mount and when isPriced
  // changes, so a new amount that is missing as well adds no second entry.
  useEffect(() => {
    if (!isPriced) void logEventWithDefaultKey('on_demand_fastpass', 'No amount passed to display on component');
  }, [isPriced]);
  return (
    <View style={styles.banner}>
      <View>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          Can`t wait for too long?
        </Text>
        <Text size="xs">Get a doctor as soon as possible</Text>
      </View>
      <Press onPress={onPress} feedback="dim">
        <LinearGradient colors={['#487CFF', '#ABC3FF', '#DBE7FF']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.frame}>
          <View style={styles.panel}>
            <Picture source={fastPassRibbon} width={150} height={34} style={styles.ribbon} />
            <View style={styles.name}>
              <Picture source={fastPassIcon} width={25} height={25} />
              <Text font="Gilroy-BoldItalic" size="lg" color={Colors.fastPassBlueText}>
                Fast Pass
              </Text>
            </View>
            <View style={styles.row}>
              <Text size="xs" style={styles.promise}>
                {'Talk to a doctor within '}
                <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
                  5 minutes
                </Text>
                {' or get your money back'}
              </Text>
              {isPriced && (
                <View>
                  <Text size={13} align="right">
                    Start at
                  </Text>
                  <Text font="Gilroy-Bold" size="xl">{`P${amount.toFixed(2)}`}</Text>
                </View>
              )}
            </View>
          </View>
        </LinearGradient>
      </Press>
    </View>
  );
}

/**
 * Shared with the placeholder on the on-demand page, so the page keeps its place when the banner
 * replaces it. Here it is a minimum, which lets larger text make the banner higher.
 */
export const FAST_PASS_HEIGHT = 166;

/**
 * The frame's padding of 2 lets the gradient show as a border around the panel. The panel's radius
 * is the frame's less that padding, 16 - 2 = 14, so the two curves run parallel; its hidden
 * overflow clips the ribbon at the corners.
 */
const styles = StyleSheet.create({
  banner: { gap: space(3), minHeight: FAST_PASS_HEIGHT },
  frame: { padding: 2, borderRadius: 16 },
  panel: { gap: space(3), padding: space(3), borderRadius: 14, overflow: 'hidden', backgroundColor: Colors.fastPassBlueBanner },
  ribbon: { position: 'absolute', top: 8, left: 0 },
  name: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space(3) },
  promise: { flex: 1 },
});
