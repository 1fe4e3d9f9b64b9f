import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, shadows } from '../../assets/tokens';
import { Centered, dim } from './Centered';
import { Layer } from './Layer';

type Props = {
  show: boolean;
  content: ReactNode;
  setShow: (show: boolean) => void;
  /** False: only the content can close it. */
  backdropClose?: boolean;
  fades?: boolean;
  /** The card's part of the window's width, where that of its content doesn't do. */
  width?: `${number}%`;
  /** The ground behind the card. */
  dimColor?: string;
};

/** A white card with any content. */
export function CenterModal({ show, content, setShow, backdropClose = true, fades = false, width, dimColor = dim.black }: Props) {
  const close = backdropClose ? () => setShow(false) : undefined;
  return (
    <Layer open={show} onBack={close} motion={fades ? 'fade' : 'none'}>
      <Centered color={dimColor} onPressOutside={close}>
        <View style={[styles.card, width && [styles.wide, { width }]]}>{content}</View>
      </Centered>
    </Layer>
  );
}

const styles = StyleSheet.create({
  card: {
    maxWidth: '100%',
    margin: 20,
    padding: 10,
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  wide: { maxWidth: 400, marginHorizontal: 0 },
});
