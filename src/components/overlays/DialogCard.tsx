import type { ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { TouchButton } from '../buttons/TouchButton';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { Centered } from './Centered';
import { CloseCross } from './CloseCross';
import { Layer } from './Layer';

export type DialogButton = {
  label: string;
  onPress: () => void;
  /** Drawn as text, without a ground: the lesser of two choices. */
  plain?: boolean;
  disabled?: boolean;
  loading?: boolean;
};

type Props = {
  open: boolean;
  title: string;
  text?: ReactNode;
  picture?: ImageSource | number | string;
  /** Width and height; or the width alone of a square picture. */
  pictureSize?: number | [width: number, height: number];
  buttons?: DialogButton[];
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
        <View style={styles.card}>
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
            {buttons.length > 0 && (
              <View style={[styles.buttons, sideBySide && styles.row]}>
                {buttons.map(({ label, plain, disabled, loading, onPress }) => (
                  <TouchButton
                    key={label}
                    title={label}
                    onPress={onPress}
                    loading={loading}
                    disabled={disabled || loading}
                    bg={plain ? 'transparent' : Colors.primary}
                    fontColor={plain ? Colors.primary : Colors.white}
                    style={[sideBySide && styles.half, disabled && styles.disabled]}
                  />
                ))}
              </View>
            )}
          </ScrollView>
          {cross && onClose && (
            <View style={styles.cross}>
              <CloseCross onPress={onClose} />
            </View>
          )}
        </View>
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
    borderRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: '0 16px 40px rgba(30, 34, 46, 0.18)',
  },
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center', gap: space(5), paddingHorizontal: space(6), paddingTop: space(8), paddingBottom: space(6) },
  texts: { gap: space(2), alignSelf: 'stretch' },
  buttons: { gap: space(2), alignSelf: 'stretch' },
  row: { flexDirection: 'row', gap: space(3) },
  half: { flex: 1 },
  disabled: { opacity: 0.5 },
  cross: { position: 'absolute', top: 4, right: 4 },
});
