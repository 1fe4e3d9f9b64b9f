import { Colors } from '../../assets/colors';
import type { Busy } from '../useAction';
import { TouchButton } from './TouchButton';

type Props = { title: string; onPress: () => void; disabled?: boolean; busy?: Busy };

/** The one way on, full width at the page's end. While its request runs it can't be pressed again. */
export function NextButton({ title, onPress, disabled = false, busy = false }: Props) {
  return (
    <TouchButton
      title={title}
      onPress={onPress}
      loading={busy}
      disabled={disabled || busy !== false}
      bg={Colors.primary}
      fontColor={Colors.white}
      style={disabled && { opacity: 0.4 }}
    />
  );
}
