import type { ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, radii, shadows, space } from '../../assets/tokens';
import { ActionButtons, type Action } from '../buttons/ActionButtons';
import { Picture } from '../Picture';
import { Text } from '../Text';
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
export function DialogCard({ open, title, text, picture, pictureSize = 120, buttons = [], sideBySide, onClose, cross, dimColor, children }: Props) {
  const [width, height] = typeof pictureSize === 'number' ? [pictureSize, pictureSize] : pictureSize;
  return (
    <Layer open={open} onBack={onClose} label={title}>
      <Centered color={dimColor} onPressOutside={onClose} style={styles.page}>
        <Growing style={styles.card}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content} bounces={false} keyboardShouldPersistTaps="handled">
            {picture ? <Picture source={picture} width={width} height={height} /> : null}
            <View style={styles.texts}>
              <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
                {title}
              </Text>
              {typeof text === 'string' ? (
                <Text color={greys['gray.500']} align="center">
                  {text}
                </Text>
              ) : (
                text
              )}
            </View>
            {children}
            {buttons.length > 0 && <ActionButtons actions={buttons} sideBySide={sideBySide} />}
          </ScrollView>
          {cross && onClose && <CloseCross onPress={onClose} inCorner />}
        </Growing>
      </Centered>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { padding: space(5) },
  card: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center', gap: space(5), paddingHorizontal: space(6), paddingTop: space(8), paddingBottom: space(6) },
  texts: { gap: space(2), alignSelf: 'stretch' },
});
