import { Press } from '../buttons/Press';
import { Icon } from '../Icon';

/** The cross in the corner of a dialog or sheet. */
export function CloseCross({ onPress, color }: { onPress: () => void; color?: string }) {
  return (
    <Press aria-label="Close" onPress={onPress} feedback="dim" style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}>
      <Icon name="close" size={24} color={color} />
    </Press>
  );
}
