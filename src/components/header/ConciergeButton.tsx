/*
 * A header button that logs the press and then opens the concierge, its icon drawn as a square.
 */
import { ConciergeIcon } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { logEvent } from '../../services/AnalyticsLogger';
import { useConciergeNavigation } from '../support/useConciergeNavigation';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';

type Props = {
  /** In steps of four points. */
  size?: `${number}`;
  eventAnalytics?: { eventTag: string; eventDefinition: string };
};

/** Leads to the concierge. */
export function ConciergeButton({ size = '8', eventAnalytics }: Props) {
  const { conciergeNavigate } = useConciergeNavigation();

  function open() {
    // Each default stands in by itself: without eventAnalytics both apply.
    const { eventTag = 'concierge', eventDefinition = 'clicked Avatar icon' } = eventAnalytics ?? {};
    logEvent(eventTag, { event_definition: eventDefinition });
    return conciergeNavigate();
  }

  // The size comes as a numeral in a string: "8" makes a side of 32 points, "7" one of 28.
  const side = space(Number(size));
  return (
    <Press aria-label="Concierge" hitSlop={8} onPress={open}>
      <Picture source={ConciergeIcon} width={side} height={side} />
    </Press>
  );
}
