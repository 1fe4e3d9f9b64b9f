/*
 * Draws a card for something bought: the picture comes in as children, and a foot below it holds
 * the note and a press that opens the details. The foot shows a spinner only while `note` is
 * undefined, so a caller whose request has ended must pass a string, or the spinner keeps turning.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';
import { lineSlop } from '../../../utils/hitSlop';

type Props = {
  /** The plan's picture. */
  children: ReactNode;
  /** Until when it runs; undefined while that is asked. */
  note: string | undefined;
  onDetails: () => void;
};

/** What was bought, on its receipt. */
export const BoughtCard = ({ children, note, onDetails }: Props) => (
  <View style={styles.card}>
    {children}
    <View style={styles.foot}>
      {note === undefined ? (
        <ActivityIndicator color={Colors.textWarning} accessibilityLabel="Loading" />
      ) : (
        <Text font="Gilroy-SemiBold" size="xs" color={Colors.textWarning} style={styles.note}>
          {note}
        </Text>
      )}
      <Press onPress={onDetails} hitSlop={lineSlop}>
        <Text font="Gilroy-Bold" color={Colors.primary}>
          View details
        </Text>
      </Press>
    </View>
  </View>
);

/**
 * The note may shrink, so a long one wraps beside "View details" instead of pushing it off the
 * card.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  note: { flexShrink: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(2), minHeight: 52, paddingHorizontal: space(4) },
});
