/*
 * Draws a pressable picture with a centred label below it, and a flat badge under that when isNew
 * is set. The accessible name is the trimmed label, since a label may end in a space.
 */
import { StyleSheet } from 'react-native';

import { smallNewBadge } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = { label: string; picture: number; isNew?: boolean; onPress: () => void };

export const ServiceTile = ({ label, picture, isNew = false, onPress }: Props) => (
  <Press onPress={onPress} aria-label={label.trim()} style={styles.tile}>
    <Picture source={picture} width={60} height={60} />
    <Text size={11} align="center">
      {label}
    </Text>
    {isNew && <Picture source={smallNewBadge} width="100%" height={14} />}
  </Press>
);

/**
 * Four tiles of 23% take 92% of a row, which leaves 8% for the three gaps.
 */
const styles = StyleSheet.create({ tile: { width: '23%', alignItems: 'center', gap: space(1.5) } });
