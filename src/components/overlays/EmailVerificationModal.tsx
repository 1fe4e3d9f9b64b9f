/*
 * Builds a notice out of optional parts, stacked in a fixed order with the caller's own content
 * last. A part whose prop is absent or empty takes no room. The layer gets no `onBack`, so the
 * back key doesn't close the notice: a button's callback, or the opener by itself, has to turn
 * `visible` false.
 */
import type { ImageSource, ImageStyle } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, shadows } from '../../assets/tokens';
import { DialogTouchButton } from '../buttons/DialogTouchButton';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { Centered } from './Centered';
import { Layer } from './Layer';

type Props = {
  visible?: boolean;
  brandLogo?: ReactNode;
  ImgHeading?: ImageSource | number | string;
  ImgHeadingStyle?: StyleProp<ImageStyle>;
  heading?: string;
  HeadingStyle?: StyleProp<TextStyle>;
  subText?: string;
  subTextStyle?: StyleProp<TextStyle>;
  /**
   * Decides whether the first button exists: `onClickLabel` without it shows nothing, and without
   * a label the button has an empty title.
   */
  onClick?: () => void;
  onClickLabel?: string;
  onClickBGColor?: string;
  onClickFontColor?: string;
  btnStyle?: StyleProp<ViewStyle>;
  /**
   * The same rule holds for the second button. Its default colours are the first one's reversed,
   * and `btnStyle` doesn't reach it.
   */
  onCancel?: () => void;
  onCancelLabel?: string;
  onCancelBGColor?: string;
  onCancelFontColor?: string;
  children?: ReactNode;
};

/** A notice with a large picture; it stays until its opener closes it. */
export function EmailVerificationModal(props: Props) {
  const { visible = false, brandLogo, ImgHeading, heading, subText, onClick, onCancel, children } = props;
  // Read through the hook, so the card follows a rotation or a resized window: 400 points give a
  // card of 376.
  const { width } = useWindowDimensions();
  return (
    <Layer open={visible} label={heading}>
      <Centered>
        <View style={[styles.card, { width: width * 0.94 }]}>
          {brandLogo}
          {ImgHeading ? <Picture source={ImgHeading} width={124} height={124} style={props.ImgHeadingStyle} /> : null}
          {heading ? (
            <Text role="heading" font="Gilroy-Bold" size="2xl" align="center" style={[styles.heading, props.HeadingStyle]}>
              {heading}
            </Text>
          ) : null}
          {subText ? (
            <Text size="xs" color={Colors.secondaryBlack} align="center" style={[styles.text, props.subTextStyle]}>
              {subText}
            </Text>
          ) : null}
          {onClick && (
            <DialogTouchButton
              padders
              title={props.onClickLabel ?? ''}
              onPress={onClick}
              bg={props.onClickBGColor ?? Colors.primary}
              fontColor={props.onClickFontColor ?? Colors.white}
              style={props.btnStyle}
            />
          )}
          {onCancel && (
            <DialogTouchButton
              padders
              title={props.onCancelLabel ?? ''}
              onPress={onCancel}
              bg={props.onCancelBGColor ?? Colors.white}
              fontColor={props.onCancelFontColor ?? Colors.primary}
            />
          )}
          {children}
        </View>
      </Centered>
    </Layer>
  );
}

/**
 * The margins of the heading add to the card's gap of 12: by default 22 points above it when
 * something precedes it, and 12 - 4 = 8 below. `paddingBottom` wins over `padding` at the lower
 * edge.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 12,
    margin: 20,
    padding: 10,
    paddingBottom: 30,
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  text: { paddingHorizontal: 10 },
  heading: { marginTop: 10, marginBottom: -4, lineHeight: 29.02 },
});
