/*
 * Fixes PaddedPill's vertical padding at 13, with a blue violet label unless fontColor says
 * otherwise.
 */
import { Colors } from '../../assets/colors';
import { PaddedPill, type PillProps } from './PaddedPill';

export function VioletTouchButton({ fontColor = Colors.blueViolet, ...rest }: PillProps) {
  return <PaddedPill {...rest} fontColor={fontColor} paddingVertical={13} />;
}
