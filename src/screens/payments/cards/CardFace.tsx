/*
 * Draws a card as a stretched background with the logo, the masked number and the expiry laid over
 * it at fixed offsets. All sizes follow from the height worked out from the window's width.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { AtmCard, validThru } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { CardDetails } from './cardDetails';

/**
 * Taken from CardDetails, so that LinkSettings can spread its params into this component as they
 * are.
 */
type Props = Pick<CardDetails, 'atmImage' | 'atmCardLogoStyle' | 'maskedCardNumber' | 'cardMonth' | 'cardYear'>;

/** A saved card as it looks in the hand. */
export function CardFace({ atmImage, atmCardLogoStyle, maskedCardNumber, cardMonth, cardYear }: Props) {
  const { width } = useWindowDimensions();
  // The page's side margins come off first, then the height is 0.6 of the rest: 350 left gives
  // 210. The picture needs this number because its own width is only a percentage.
  const height = Math.round((width - space(10)) * 0.6);
  return (
    <View style={{ height }}>
      <Picture source={AtmCard} width="100%" height={height} contentFit="fill" />
      <Picture source={atmImage} {...atmCardLogoStyle} style={styles.logo} />
      <View style={styles.foot}>
        <Text size={18} color={Colors.white}>
          {maskedCardNumber}
        </Text>
        <View style={styles.row}>
          <Picture source={validThru} width={30} height={14} />
          <Text size="xs" color={Colors.white}>
            {[cardMonth, cardYear].filter(Boolean).join('/')}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { position: 'absolute', left: 32, top: 21 },
  foot: { position: 'absolute', left: 32, bottom: 24, gap: space(1) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
