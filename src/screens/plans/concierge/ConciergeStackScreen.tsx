import { createStack } from '../../../navigation/createStack';
import { conciergeScreens, type ConciergeScreens } from '../routes';

/** The concierge's plan, from the offer to what the person has of it. */
export const ConciergeStackScreen = createStack<ConciergeScreens>(conciergeScreens);
