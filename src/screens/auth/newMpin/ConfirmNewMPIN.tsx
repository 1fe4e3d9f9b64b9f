/*
 * Has the MPIN from the previous screen typed a second time and, once it matches, replaces the
 * stored one. The last mismatch goes back to the first entry, just as the back button does.
 */
import { useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../../components/BaseScreen';
import { ConfirmMpin } from '../../../components/code/ConfirmMpin';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { useParams } from '../../../navigation/useParams';
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService } from '../../../services/AuthService';
import { replaceMpin } from '../../../services/auth/replaceMpin';
import { withLoading } from '../../../utils/flow';

export function ConfirmNewMPIN() {
  const navigation = useNavigation();
  const { pin } = useParams('LoginConfirmNewMPIN');

  async function onConfirmed() {
    // The success step is returned only after replaceMpin has finished; if it throws,
    // LoginMPINUpdated is not reached.
    await withLoading(async () => replaceMpin(await AuthService.getMobileNumber(), pin));
    return () => resetTo('LoginMPINUpdated');
  }

  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <ConfirmMpin expected={pin} onConfirmed={onConfirmed} onLastMismatch={navigation.goBack} onBack={navigation.goBack} />
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}
