import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { veloraCareColored } from '../../assets/images/images';
import { greys, radii, space, textSizes } from '../../assets/tokens';
import { ActionButtons, type Action } from '../buttons/ActionButtons';
import { RefreshControl } from '../lists/RefreshControl';
import { usePull } from '../lists/usePull';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { usePictureScale } from '../usePictureScale';
import { PageFoot } from './PageFoot';

type Props = {
  /** At the start of the top row, in place of the product's logo. */
  left?: ReactNode;
  /** At the end of the top row: a way to get help. Without `left` and `right` there is no such row. */
  right?: ReactNode;
  picture: number;
  /** 68 for the round signs of payments. */
  pictureSize?: number;
  title: string;
  titleSize?: number;
  text?: ReactNode;
  /** A short page stands in the middle otherwise. */
  atTop?: boolean;
  /** What it was about, such as `DetailRows`. */
  children?: ReactNode;
  /** What the person should know besides, in a box of its own. */
  notice?: ReactNode;
  /** The notice stays in sight with the buttons, except on a short screen. */
  keepsNotice?: boolean;
  /** Stays in sight with the buttons, such as an amount. */
  aboveButtons?: ReactNode;
  buttons: readonly Action[];
  /** Asks anew when the page is pulled down. */
  refresh?: () => Promise<unknown>;
};

/** The page that ends a flow, well or badly, inside a `BaseScreen`. The ways on stay in sight under what scrolls. */
export function ResultPage({ left, right, picture, pictureSize = 160, title, titleSize = textSizes['2xl'], text, atTop = false, children, notice, keepsNotice = false, aboveButtons, buttons, refresh }: Props) {
  const pull = usePull(refresh);
  const scale = usePictureScale();
  const size = pictureSize * scale;
  const box = notice ? <View style={styles.notice}>{typeof notice === 'string' ? <Text>{notice}</Text> : notice}</View> : null;
  const isNoticeKept = keepsNotice && scale === 1;
  return (
    <View style={styles.page}>
      {(left || right) && (
        <View style={styles.top}>
          {left ?? <Picture source={veloraCareColored} width={135} height={36} label="VeloraMD" style={styles.logo} />}
          {right}
        </View>
      )}
      <ScrollView
        contentContainerStyle={[styles.content, !children && !atTop && styles.alone]}
        refreshControl={refresh && <RefreshControl {...pull} />}
      >
        <View style={styles.outcome}>
          <Picture source={picture} width={size} height={size} style={styles.picture} />
          <Text role="heading" font="Gilroy-Bold" size={titleSize} align="center">
            {title}
          </Text>
          {text ? (
            <Text size="md" color={greys['gray.500']} align="center">
              {text}
            </Text>
          ) : null}
        </View>
        {children}
        {!isNoticeKept && box}
      </ScrollView>
      <PageFoot line={!!children}>
        {isNoticeKept && box}
        {aboveButtons}
        <ActionButtons actions={buttons} />
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 56, paddingHorizontal: space(6) },
  // The drawing has a little air around it.
  logo: { marginLeft: -4 },
  content: { flexGrow: 1, gap: space(6), paddingHorizontal: space(6), paddingTop: space(6), paddingBottom: space(4) },
  // A little above the middle, where the eye looks for it.
  alone: { justifyContent: 'center', paddingBottom: space(20) },
  outcome: { alignItems: 'center', gap: space(2) },
  picture: { marginBottom: space(2) },
  notice: { gap: space(1), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
});
