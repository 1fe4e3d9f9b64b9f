/*
 * Draws a bordered row with a picture, a title and optional content at the right end, used for
 * both benefits and vouchers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { InformationIcon } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { benefitIcon } from '../../../components/plans/benefitIcon';
import { Text } from '../../../components/Text';

/**
 * The name picks the picture through benefitIcon, and a name without one gets the information
 * icon.
 */
type Props = {
  /** What it is called; its picture follows from it. */
  name: string;
  /**
   * Replaces only the text and leaves the picture to the name. The name steps in when this is
   * undefined, but not when it is an empty string.
   */
  title?: string;
  right?: ReactNode;
};

/** Something that belongs to a plan. */
export const PerkRow = ({ name, title = name, right }: Props) => (
  <View style={styles.row}>
    <Picture source={benefitIcon(name) ?? InformationIcon} width={32} height={32} />
    <Text font="Gilroy-Bold" size="md" color={Colors.textBlack} style={styles.title}>
      {title}
    </Text>
    {right}
  </View>
);

/**
 * The title's flex takes the width that is left, which pushes the right-hand content to the edge.
 * The minimum height keeps rows even whether or not they have such content.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    minHeight: 56,
    marginTop: 10,
    paddingHorizontal: space(4),
    paddingVertical: space(2),
    borderWidth: 1,
    borderColor: Colors.lighterGray,
    borderRadius: radii.card,
  },
  title: { flex: 1 },
});
