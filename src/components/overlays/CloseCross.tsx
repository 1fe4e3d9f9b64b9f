import { StyleSheet } from 'react-native';

import { Press } from '../buttons/Press';
import { Icon } from '../Icon';

type Props = {
  onPress: () => void;
  /** What it does, where that isn't to close the page around it. */
  label?: string;
  /** Lies over the card's upper right corner, in place of a row's end. */
  inCorner?: boolean;
  /** Begins a row, where the page's text begins. */
  atStart?: boolean;
  size?: number;
  disabled?: boolean;
};

/** Closes a dialog or sheet. */
export function CloseCross({ onPress, label = 'Close', inCorner, atStart, size = 24, disabled }: Props) {
  return (
    <Press aria-label={label} onPress={onPress} disabled={disabled} feedback="dim" style={[styles.cross, inCorner && styles.inCorner, atStart && styles.atStart]}>
      <Icon name="close" size={size} />
    </Press>
  );
}

const styles = StyleSheet.create({
  cross: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // The sign has room around it.
  atStart: { marginLeft: -16 },
  inCorner: { position: 'absolute', top: 4, right: 4 },
});
