/*
 * Draws a round picture over the left end of a coloured pill that carries the title. The ring lies
 * on top through its zIndex, and the pill's negative margin and left padding both derive from the
 * ring's size, so the overlap stays right when that size changes.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = {
  /** A picture of the app, or an address. */
  img: number | string;
  /** Of the pill. */
  bgTitle: string;
  titleColor: string;
  title: string;
};

/** A round picture that overlaps the pill with its title. */
export const ImageBadge = ({ img, bgTitle, titleColor, title }: Props) => (
  <View style={styles.row}>
    <View style={styles.ring}>
      <Picture source={img} width={46} height={46} />
    </View>
    <View style={[styles.pill, { backgroundColor: bgTitle }]}>
      <Text font="Gilroy-Bold" size="md" color={titleColor}>
        {title}
      </Text>
    </View>
  </View>
);

/**
 * With 50 the pill starts 25 left of the ring's right edge, under its centre, and pads its text by
 * 25 plus space(2), so the title begins clear of the ring. Inside the border of 1 there remain 48,
 * enough for the picture of 46.
 */
const SIZE = 50;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  ring: {
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderColor: Colors.white,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  pill: { justifyContent: 'center', minWidth: 60, minHeight: 36, marginLeft: -SIZE / 2, paddingLeft: SIZE / 2 + space(2), paddingRight: space(5), borderRadius: 100 },
});
