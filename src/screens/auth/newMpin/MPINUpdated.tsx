/*
 * Tells that the MPIN was changed and offers one button, which leads to the login.
 */
import { mpinUpdated } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { ResultPage } from '../../../components/layout/ResultPage';
import { resetTo } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';

export function MPINUpdated() {
  function onLogin() {
    // Logged on the tap, not when the page shows, so someone who closes the app here is not
    // counted.
    logEventWithDefaultKey('forgot_mpin_new', 'user successfully created new MPIN');
    resetTo('LoginQuick');
  }

  return (
    <BaseScreen>
      <ResultPage
        picture={mpinUpdated}
        title="MPIN Updated"
        text="Please remember your MPIN and do not share it with anyone."
        buttons={[{ label: 'Login using your new MPIN', onPress: onLogin }]}
      />
    </BaseScreen>
  );
}
