import { useNavigation } from '@react-navigation/native';

import { ConciergeIcon } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { logEvent } from '../../services/AnalyticsLogger';

/** Leads to the concierge. */
export function ConciergeButton({ size = '8' }: { size?: `${number}` }) {
  const navigation = useNavigation();

  function open() {
    logEvent('concierge', { event_definition: 'clicked Avatar icon' });
    navigation.navigate('ConciergeNav');
  }

  const side = space(Number(size));
  return (
    <Press aria-label="Concierge" hitSlop={8} onPress={open}>
      <Picture source={ConciergeIcon} width={side} height={side} />
    </Press>
  );
}
