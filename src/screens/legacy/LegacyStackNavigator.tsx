import { useEffect } from 'react';

import { createStack } from '../../navigation/createStack';
import { RegistrationStore } from '../../stores/RegistrationStore';
import { legacyScreens, type LegacyScreens } from './routes';

const LegacyStack = createStack<LegacyScreens>(legacyScreens);

/** Moves an account of the earlier app into this one. Whatever was gathered for it goes when the stack closes. */
export function LegacyStackNavigator() {
  useEffect(() => RegistrationStore.reset, []);
  return <LegacyStack />;
}
