/*
 * Draws a sheet at the bottom of a dimmed page, with a picture, a heading and a text. The caller
 * owns the visibility: a press on the page, the button and the layer's onBack run the same close,
 * which calls setVisible(false). HelperCard draws the content alone and is exported, so it can
 * stand without the layer.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Layer } from '../../../components/overlays/Layer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Entry = { img: number; heading: string; subText: string };
type Props = { visible: boolean; setVisible: (visible: boolean) => void; data: Entry };

/** Shows where on a card something stands. A tap anywhere closes it. */
export function CardHelperInfo({ visible, setVisible, data }: Props) {
  const close = () => setVisible(false);
  // The sheet reaches the screen's lower edge, so the inset is added to its own padding; with an
  // inset of 0, space(6) is left.
  const { bottom } = useSafeAreaInsets();
  // The press area spans the page, so it is kept out of the accessibility tree and the tab order;
  // otherwise it would be one big element around the texts and the button.
  return (
    <Layer open={visible} onBack={close} label={data.heading}>
      <Pressable accessible={false} tabIndex={-1} onPress={close} style={styles.page}>
        <View style={[styles.sheet, { paddingBottom: bottom + space(6) }]}>
          <HelperCard {...data} />
          <TouchButton title="Okay" onPress={close} bg={Colors.primary} fontColor={Colors.white} style={styles.button} />
        </View>
      </Pressable>
    </Layer>
  );
}

export function HelperCard({ img, heading, subText }: Entry) {
  // The hook follows rotation and resizing. At a width of 400 the grabber is 72 wide and the
  // picture 312, while the picture's height stays 200.
  const { width } = useWindowDimensions();
  return (
    <>
      <View style={styles.panel}>
        <View style={[styles.grabber, { width: width * 0.18 }]} />
        <Picture source={img} width={Math.round(width * 0.78)} height={200} />
      </View>
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size={18} color={Colors.textBlack}>
          {heading}
        </Text>
        <Text size={14} color={Colors.secondaryBlack}>
          {subText}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(30, 34, 46, 0.4)' },
  sheet: { overflow: 'hidden', borderTopLeftRadius: radii.panel, borderTopRightRadius: radii.panel, backgroundColor: Colors.white },
  panel: { alignItems: 'center', gap: space(4), paddingVertical: space(3), backgroundColor: Colors.disabledPrimary },
  grabber: { height: 1.5, borderRadius: 1, backgroundColor: Colors.unfocusedGray },
  texts: { gap: space(1), padding: space(5) },
  button: { width: '95%', alignSelf: 'center' },
});
