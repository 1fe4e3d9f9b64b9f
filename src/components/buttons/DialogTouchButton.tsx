import { Colors } from '../../assets/colors';
import { PaddedPill, type PillProps } from './PaddedPill';

/** The taller pill of a dialog. It has no busy look. */
export function DialogTouchButton({ fontColor = Colors.blueViolet, ...rest }: Omit<PillProps, 'loading'>) {
  return <PaddedPill {...rest} fontColor={fontColor} paddingVertical={16} />;
}
