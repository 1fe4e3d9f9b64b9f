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
};

/** A white card with any content, over a black layer. */
export function CenterModal({ show, content, setShow, backdropClose = true, fades = false }: Props) {
  const close = backdropClose ? () => setShow(false) : undefined;
  return (
    <Layer open={show} onBack={close} motion={fades ? 'fade' : 'none'}>
      <Centered color={dim.black} onPressOutside={close}>
        <View style={styles.card}>{content}</View>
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
});
