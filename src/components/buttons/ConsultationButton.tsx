/*
 * Draws a memoised FixedPill in a chosen colour, primary by default. It skips a redraw only while
 * onPress keeps its identity; the label is a string and compares by value.
 */
import { memo } from 'react';

import { Colors } from '../../assets/colors';
import { FixedPill } from './FixedPill';

type Props = { children: string; onPress: () => void; disabled?: boolean; buttonColor?: string };

/** As wide as what holds it. */
export const ConsultationButton = memo(function ConsultationButton({ children, onPress, disabled, buttonColor = Colors.primary }: Props) {
  return <FixedPill label={children} onPress={onPress} disabled={disabled} style={{ borderRadius: 24, backgroundColor: buttonColor }} />;
});
