/*
 * Takes a new MPIN and hands it to the confirmation as a route param. Focus serves as the key of
 * CreateMpin: it goes from 'true' to 'false' when the confirmation covers this screen and back on
 * return, and each change mounts a fresh component.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../../components/BaseScreen';
import { CreateMpin } from '../../../components/code/CreateMpin';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';

export function NewMPIN() {
  const navigation = useNavigation();
  // Each return from the confirmation starts with an empty entry.
  const focused = useIsFocused();
  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <CreateMpin
          key={String(focused)}
          autoFocus={focused}
          onNext={(pin) => navigation.navigate('LoginConfirmNewMPIN', { pin })}
          onBack={navigation.goBack}
        />
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}
