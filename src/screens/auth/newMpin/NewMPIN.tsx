import { useIsFocused, useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { CreateMpin } from '../parts/CreateMpin';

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
