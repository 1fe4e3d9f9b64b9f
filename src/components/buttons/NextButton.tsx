import { Colors } from '../../assets/colors';
import type { Busy } from '../useAction';
import { TouchButton } from './TouchButton';

type Props = {
  title: string;
  /** While its request runs, in place of a spinner. */
  whileBusy?: string;
  onPress: () => void;
  disabled?: boolean;
  busy?: Busy;
};

/** The one way on, full width at the page's end. While its request runs it can't be pressed again. */
export function NextButton({ title, whileBusy, onPress, disabled = false, busy = false }: Props) {
  const isNamed = busy === true && whileBusy !== undefined;
  return (
    <TouchButton
      title={isNamed ? whileBusy : title}
      onPress={onPress}
      loading={!isNamed && busy}
      disabled={disabled || busy !== false}
      bg={Colors.primary}
      fontColor={Colors.white}
      style={(disabled || isNamed) && { opacity: 0.4 }}
    />
  );
}
