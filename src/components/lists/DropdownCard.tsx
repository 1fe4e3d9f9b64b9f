/*
 * Shows a row of icon, texts and arrow whose press does one of four things: call the caller's
 * handler, fold content out or in, go to a screen, or open a web page. `press` tries them in that
 * order, and `folds` and `acts` repeat its conditions for the markup. Whether the card is open is
 * its own state, which starts closed. A row with nothing to do is a plain view.
 */
import { useNavigation } from '@react-navigation/native';
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { draw, type Piece } from '../piece';
import { Text } from '../Text';

type Props = {
  /** A picture of the app, or an address. */
  icon?: number | string;
  iconStyle?: StyleProp<ImageStyle>;
  iconResizeMode?: 'contain' | 'cover' | 'fill';
  /**
   * Called `Vector` within the card, so that it doesn't shadow the `Svg` imported above.
   */
  Svg?: ComponentType<{ width: number; height: number }>;
  title?: ReactNode;
  subText?: string;
  subTextStyle?: StyleProp<TextStyle>;
  /** The end of the row, in place of the arrow. */
  CustomLeft?: Piece;
  /** Takes the press for itself. */
  onLeftClick?: () => void;
  /** Whether a press folds `Content` out and in. */
  onDropdown?: boolean;
  /**
   * Drawn only while the card is open, so it mounts anew each time it unfolds.
   */
  Content?: Piece;
  /** Stands under the row at all times. */
  DefaultContent?: Piece;
  navigate?: keyof ReactNavigation.RootParamList;
  /** The address of a page to show within the app. */
  onWebView?: string;
  webViewTitle?: string;
  style?: StyleProp<ViewStyle>;
  mt?: number;
};

/** A row that does something or folds out. */
export function DropdownCard({
  icon,
  iconStyle,
  iconResizeMode = 'contain',
  Svg: Vector,
  title,
  subText,
  subTextStyle,
  CustomLeft,
  onLeftClick,
  onDropdown = true,
  Content,
  DefaultContent,
  navigate,
  onWebView,
  webViewTitle,
  style,
  mt = 4,
}: Props) {
  const navigation = useNavigation();
  const [open, setOpen] = useState(false);
  // `press` puts `onLeftClick` before folding, so a card with both never opens. Without this test
  // it would announce a folded state that no press can change.
  const folds = onDropdown && !onLeftClick;

  // The first match wins. As `onDropdown` is true by default, `navigate` and `onWebView` are
  // reached only when it is set to false.
  function press() {
    if (onLeftClick) return onLeftClick();
    if (onDropdown) return setOpen(!open);
    // The cast gets a screen name known only at run time past the typed overloads. The screen is
    // given no params.
    if (navigate) return navigation.navigate(navigate as never);
    if (onWebView) return navigation.navigate('WebView', { uri: onWebView, title: webViewTitle });
  }

  // A `title` that isn't a string is drawn as it comes, without the bold text style.
  const row = (
    <>
      <View style={styles.start}>
        {Vector && <Vector width={24} height={24} />}
        {icon ? <Picture source={icon} width={32} height={32} contentFit={iconResizeMode} style={iconStyle} /> : null}
        <View style={styles.texts}>
          {typeof title === 'string' ? (
            <Text font="Gilroy-Bold" size="md" color={Colors.textBlack}>
              {title}
            </Text>
          ) : (
            title
          )}
          {subText ? (
            <Text size="xs" color={Colors.secondaryBlack} style={subTextStyle}>
              {subText}
            </Text>
          ) : null}
        </View>
      </View>
      {CustomLeft ? draw(CustomLeft) : <Arrow down={open} />}
    </>
  );
  // Decides between a `Press` and a plain view. `aria-expanded` is left out for a row that acts
  // but doesn't fold.
  const acts = folds || onLeftClick || navigate || onWebView;
  return (
    <View style={[{ marginTop: mt }, style]}>
      {acts ? (
        <Press aria-expanded={folds ? open : undefined} onPress={press} style={styles.row}>
          {row}
        </Press>
      ) : (
        <View style={styles.row}>{row}</View>
      )}
      <View style={styles.below}>
        {open && draw(Content)}
        {draw(DefaultContent)}
      </View>
    </View>
  );
}

/**
 * The path points right. A quarter turn clockwise makes it point down for an open card.
 */
function Arrow({ down }: { down: boolean }) {
  return (
    <View style={{ transform: [{ rotate: down ? '90deg' : '0deg' }] }}>
      <Svg width={10} height={12} viewBox="0 0 10 12" aria-hidden>
        <Path d="M2.5 1.5 7.5 6 2.5 10.5" stroke={Colors.black} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(3), width: '100%', minHeight: 44 },
  start: { flexDirection: 'row', alignItems: 'center', gap: space(3), flexShrink: 1 },
  texts: { flexShrink: 1, gap: 2 },
  below: { marginTop: 5 },
});
