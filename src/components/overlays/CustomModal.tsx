/*
 * Stacks an optional header, a scrolling body and an optional footer in a card that is centered
 * over a black dim layer. Whether it is open is up to the owner: `onClose` only reports the wish
 * to close, and the same function serves going back, a tap outside and the cross.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, shadows, space } from '../../assets/tokens';
import type { ModalSize } from '../../utils/enumerations';
import { Centered, dim } from './Centered';
import { CloseCross } from './CloseCross';
import { Growing } from './Growing';
import { Layer } from './Layer';

/** Parts of the window's width. */
const widths: Record<keyof typeof ModalSize, `${number}%`> = { xs: '60%', sm: '65%', md: '75%', lg: '80%', xl: '90%', full: '100%' };

type Props = {
  isOpen: boolean;
  /** Without it only the content closes the card. */
  onClose?: () => void;
  size?: keyof typeof ModalSize;
  content: ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /**
   * Limits the whole card, not the body: with 212, a header of 52 leaves 160 for body and footer
   * together.
   */
  maxH?: number;
  /**
   * Takes effect only together with `onClose`, as the cross needs something to call.
   */
  closeBtn?: boolean;
  /**
   * Comes last in the header's style list, so it wins over the card's own values.
   */
  styles?: { header?: StyleProp<ViewStyle> };
};

/** A card of three bands, header, body and footer; the body scrolls when it is too tall. */
export function CustomModal({ isOpen, onClose, size = 'md', content, header, footer, maxH = 212, closeBtn = false, styles: own }: Props) {
  // Without `onClose`, `Centered` lays no pressable area behind the card.
  return (
    <Layer open={isOpen} onBack={onClose}>
      <Centered color={dim.black} onPressOutside={onClose}>
        <Growing style={[styles.card, { width: widths[size], maxHeight: maxH }]}>
          {header ? <View style={[styles.header, closeBtn && styles.besideCross, own?.header]}>{header}</View> : null}
          <ScrollView tabIndex={0} style={styles.body} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            {content}
          </ScrollView>
          {footer ? <View style={styles.footer}>{footer}</View> : null}
          {closeBtn && onClose && <CloseCross onPress={onClose} inCorner />}
        </Growing>
      </Centered>
    </Layer>
  );
}

/**
 * Only the body may shrink within the card, so header and footer keep their height and the body
 * scrolls.
 */
const styles = StyleSheet.create({
  // On a low screen as high as the room there is.
  card: { flexShrink: 1, marginVertical: space(6), overflow: 'hidden', borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.floating },
  header: { minHeight: 52, justifyContent: 'center', padding: space(4), backgroundColor: Colors.bgLightGray },
  besideCross: { paddingRight: space(13) },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { padding: space(4) },
  footer: { padding: space(4), borderTopWidth: 1, borderTopColor: Colors.lighterGray, backgroundColor: Colors.lightGrayer },
});
