import type { ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, radii, shadows, space } from '../../assets/tokens';
import { ActionButtons, type Action } from '../buttons/ActionButtons';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useIsNarrow } from '../useIsNarrow';
import { usePictureScale } from '../usePictureScale';
import { Centered } from './Centered';
import { CloseCross } from './CloseCross';
import { Growing } from './Growing';
import { Layer } from './Layer';

type Props = {
  open: boolean;
  title: string;
  text?: ReactNode;
  picture?: ImageSource | number | string;
  /** Width and height; or the width alone of a square picture. */
  pictureSize?: number | [width: number, height: number];
  buttons?: readonly Action[];
  sideBySide?: boolean;
  /** Where its words stand. */
  align?: 'left' | 'center';
  /** The card's part of the window's width, where the usual 350 points don't do. */
  width?: `${number}%`;
  /** Is there at once, without a movement. */
  isStill?: boolean;
  /** A tap beside the card does nothing. */
  staysOpen?: boolean;
  /** A tap outside and the back key call it; without it only the buttons close the dialog. */
  onClose?: () => void;
  /** Shows a cross that calls `onClose`. */
  cross?: boolean;
  /** The ground behind the card. */
  dimColor?: string;
  /** Between the text and the buttons. */
  children?: ReactNode;
};

/** The app's small dialog: a picture, what it is about, and one or two ways on. */
export function DialogCard({ open, title, text, picture, pictureSize = 120, buttons = [], sideBySide, align = 'center', width: part, isStill = false, staysOpen = false, onClose, cross, dimColor, children }: Props) {
  const [width, height] = typeof pictureSize === 'number' ? [pictureSize, pictureSize] : pictureSize;
  const scale = usePictureScale();
  const isNarrow = useIsNarrow();
  return (
    <Layer open={open} onBack={onClose} motion={isStill ? 'none' : 'fade'} label={title}>
      <Centered color={dimColor} onPressOutside={staysOpen ? undefined : onClose} style={part ? styles.wide : styles.page}>
        <Growing isStill={isStill} style={[styles.card, part && { width: part }]}>
          <ScrollView
            style={styles.scroll}
            contentContainerStyle={[styles.content, buttons.length === 0 && styles.alone]}
            bounces={false}
            keyboardShouldPersistTaps="handled"
          >
            {picture ? <Picture source={picture} width={width * scale} height={height * scale} /> : null}
            <View style={styles.texts}>
              <Text role="heading" font="Gilroy-Bold" size="2xl" align={align}>
                {title}
              </Text>
              {typeof text === 'string' ? (
                <Text color={greys['gray.500']} align={align}>
                  {text}
                </Text>
              ) : (
                text
              )}
            </View>
            {children}
          </ScrollView>
          {/* Where the words must scroll, the ways on stay in sight. */}
          {buttons.length > 0 && (
            <View style={[styles.foot, isNarrow && styles.narrow]}>
              <ActionButtons actions={buttons} sideBySide={sideBySide} />
            </View>
          )}
          {cross && onClose && <CloseCross onPress={onClose} inCorner />}
        </Growing>
      </Centered>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { padding: space(5) },
  wide: { paddingVertical: space(5) },
  card: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center', gap: space(5), paddingHorizontal: space(6), paddingTop: space(8) },
  alone: { paddingBottom: space(6) },
  foot: { paddingHorizontal: space(6), paddingTop: space(5), paddingBottom: space(6) },
  narrow: { paddingHorizontal: space(4) },
  texts: { gap: space(2), alignSelf: 'stretch' },
});
