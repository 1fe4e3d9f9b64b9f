/*
 * Draws a plan as a card: a picture band with the name and tagline, and a foot with the renewal
 * date and at most one item beside it. It fetches nothing; the notices and the payment page pass
 * in the fields, each choosing which date to show. `memo` compares the props shallowly and skips a
 * render when none has changed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { planDefault, warning } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { separateText } from '../../../utils/CommonUtils';
import { formatDate } from '../../../utils/dates';
import { lineSlop } from '../../../utils/hitSlop';

type Props = {
  name?: string | null;
  tagline?: string | null;
  /** Without one no date shows. */
  expiryDate?: string | number | null;
  /**
   * Wins over `viewNext`: with both given, the foot shows the bill mark and offers no way to the
   * details.
   */
  billDue?: boolean;
  /** Offers "View details". */
  viewNext?: () => void;
};

/** A plan and the day on which it renews. */
export const SubscriptionCommonCard = memo(function SubscriptionCommonCard({ name, tagline, expiryDate, billDue, viewNext }: Props) {
  // Without a date, which includes `0` and an empty text, the left `Text` stays in the foot but
  // empty, so that `space-between` still pushes the other item to the right edge. `HEIGHT` and
  // `styles` are declared further down; that works because they are read only when the card
  // renders, after the module has run.
  return (
    <View style={styles.card}>
      <View style={styles.band}>
        <Picture source={planDefault} width="100%" height={HEIGHT} contentFit="cover" style={StyleSheet.absoluteFill} />
        <Text font="Gilroy-BoldItalic" size="2xl" color={Colors.white} numberOfLines={2}>
          {name}
        </Text>
        <Text size="xs" color={Colors.white} numberOfLines={2}>
          {separateText(tagline, '*')}
        </Text>
      </View>
      <View style={styles.foot}>
        <Text font="Gilroy-SemiBold" size="xs" color={Colors.orange}>
          {expiryDate ? `Renewal date: ${formatDate(expiryDate, 'MMM D, YYYY')}` : ''}
        </Text>
        {billDue ? (
          <View style={styles.due}>
            <Picture source={warning} width={16} height={16} />
            <Text font="Gilroy-Bold" size="xs" color={Colors.red}>
              Bill Due
            </Text>
          </View>
        ) : (
          viewNext && (
            <Press onPress={viewNext} hitSlop={lineSlop}>
              <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
                View details
              </Text>
            </Press>
          )
        )}
      </View>
    </View>
  );
});

/**
 * Shared by the band and its picture, so that the picture covers the band exactly. The picture
 * lies behind the texts through `absoluteFill` and takes no room from them.
 */
const HEIGHT = 122;

/**
 * The band repeats the card's radius at its top, and `overflow: 'hidden'` cuts the picture to
 * those corners.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  band: { height: HEIGHT, gap: space(1), padding: space(4), borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card, overflow: 'hidden' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(2), minHeight: 48, paddingHorizontal: space(4) },
  due: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
});
