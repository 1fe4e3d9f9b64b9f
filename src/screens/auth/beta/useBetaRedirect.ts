import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { resetTo } from '../../../navigation/navigationRef';
import { settings } from '../../../services/settings';
import { AppStatusStore } from '../../../stores/AppStatusStore';

/**
 * Leaves the screen when a beta phase opens or closes its registrations, for the notice that says so.
 * Builds for the stores know no beta.
 */
export function useBetaRedirect(leaveWhen: 'open' | 'closed'): void {
  const { appStatus, openBetaRegistration } = useSnapshot(AppStatusStore.store);
  useEffect(() => {
    if (settings.APP_ENV === 'prod') return;
    if (appStatus !== 'open-beta' && appStatus !== 'closed-beta') return;
    if (openBetaRegistration !== (leaveWhen === 'open')) return;
    resetTo('OverView', openBetaRegistration ? 'WeAreOpenBeta' : 'WeMissYouBeta');
  }, [appStatus, openBetaRegistration, leaveWhen]);
}
