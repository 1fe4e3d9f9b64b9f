/*
 * Fixes PaddedPill's vertical padding at 13 and gives its label the primary colour by default.
 */
import { Colors } from '../../assets/colors';
import { PaddedPill, type PillProps } from './PaddedPill';

export function TouchButton({ fontColor = Colors.primary, ...rest }: PillProps) {
  return <PaddedPill {...rest} fontColor={fontColor} paddingVertical={13} />;
}
