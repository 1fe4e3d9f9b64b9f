import { useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../../components/BaseScreen';
import { ConfirmMpin } from '../../../components/code/ConfirmMpin';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { useParams } from '../../../navigation/useParams';
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService } from '../../../services/AuthService';
import { confirmed } from '../../../services/failure';
import { withLoading } from '../../../utils/flow';

async function replaceMpin(pin: string) {
  const mobileNumber = await AuthService.getMobileNumber();
  // The questions before may have taken longer than an access token lives.
  await AuthService.refreshTokens();
  confirmed(await AuthService.updateMPIN(mobileNumber, pin));
}

export function ConfirmNewMPIN() {
  const navigation = useNavigation();
  const { pin } = useParams('LoginConfirmNewMPIN');

  async function onConfirmed() {
    await withLoading(() => replaceMpin(pin));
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
