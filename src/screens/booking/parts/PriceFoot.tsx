/*
 * Splits a row into two equal halves: the price with its small print on the left, and on the right
 * whatever the caller passes as children, such as the button to go on. It keeps no state, and the
 * texts arrive ready to show, so money has to be formatted before it gets here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

type Props = { price: string; about?: string | null; /** What the person's plan covers of it. */ credit?: string; children: ReactNode };

/** The foot of a booking's step: what it costs, and the way on. */
export function PriceFoot({ price, about, credit, children }: Props) {
  // The plan's line takes no room unless there is a credit, so the foot grows by a line when one
  // is given.
  return (
    <View style={styles.foot}>
      <View style={styles.half}>
        <Text font="Gilroy-Bold" size="xl">
          {price}
        </Text>
        <Text size="xs" color={greys['gray.500']} numberOfLines={1}>
          {about}
        </Text>
        {credit && (
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
            {`Your plan: ${credit}`}
          </Text>
        )}
      </View>
      <View style={styles.half}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(4),
    paddingHorizontal: space(6),
    paddingVertical: space(3),
    borderTopWidth: 1,
    borderTopColor: Colors.lighterGray,
  },
  half: { flex: 1 },
});
