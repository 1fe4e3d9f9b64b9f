/*
 * Confirms the finished migration and leads on to setting an MPIN, the only button on the page.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { successCard } from '../../../assets/images/images';
import { ResultPage } from '../../../components/layout/ResultPage';
import { PlainScreen } from '../../../components/PlainScreen';
import type { LegacyScreens } from '../routes';
import { useLanding } from './useLanding';

/** The account is here; it still needs an MPIN. */
export function AccountSuccessFullyMigrated() {
  const navigation = useNavigation();
  // Without parameters this is false, which means that the number had no account here before.
  const { isUpdating = false } = useRoute<RouteProp<LegacyScreens, 'SuccessMigration'>>().params ?? {};
  useLanding('account_migration_successful', 'landed on your account is now ready page');
  // An account that was here before has an MPIN to replace, so `isUpdating` is passed on as
  // `isUpdateMpin`. No `onSuccess` is given, so the MPIN page ends by entering the app.
  const onPress = () => navigation.navigate('Legacy', { screen: 'UpdateUserMPIN', params: { isUpdateMpin: isUpdating } });
  return (
    <PlainScreen>
      <ResultPage
        picture={successCard}
        pictureSize={70}
        title="Your account is now ready!"
        text="Great job your data, information, and all medical records are successfully migrated to the new VeloraMD SuperApp."
        buttons={[{ label: 'Create new MPIN', onPress }]}
      />
    </PlainScreen>
  );
}
