import { greys, textSizes, type TextSize } from '../../assets/tokens';
import { Icon } from '../Icon';
import { Press } from './Press';

type Props = {
  onPress: () => void;
  size?: TextSize | '25';
  /** A cross that leaves the flow, in place of the arrow that steps back. */
  isCloseIcon?: boolean;
};

/** The arrow or cross in the corner of a flow's screen. */
export function BackOrCloseButton({ onPress, size = '3xl', isCloseIcon = false }: Props) {
  return (
    <Press
      aria-label={isCloseIcon ? 'Close' : 'Go back'}
      onPress={onPress}
      hitSlop={8}
      feedback="dim"
      style={{ width: 44, height: 44, marginLeft: -8, marginRight: 8, alignItems: 'center', justifyContent: 'center' }}
    >
      <Icon name={isCloseIcon ? 'close' : 'back_arrow'} size={size === '25' ? 25 : textSizes[size]} color={greys['dark.300']} />
    </Press>
  );
}
