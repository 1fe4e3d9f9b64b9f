/*
 * Tells that the migration failed, with the reason if the route brings one, and offers another
 * try. A second button to register anew appears only when the store has the earlier account marked
 * as given up and still knows the number. Arriving here is logged, and the back key is held.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { failedLegacyMigration } from '../../../assets/images/images';
import type { Action } from '../../../components/buttons/ActionButtons';
import { ResultPage } from '../../../components/layout/ResultPage';
import { PlainScreen } from '../../../components/PlainScreen';
import { Text } from '../../../components/Text';
import { settings } from '../../../services/settings';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import type { LegacyScreens } from '../routes';
import { useLanding } from './useLanding';

/** Nothing was moved. The summary below keeps all that it shows. */
export function AccountFailedMigration() {
  const navigation = useNavigation();
  // The route may be opened without parameters; the empty object then leaves `reason` undefined
  // instead of throwing.
  const { reason } = useRoute<RouteProp<LegacyScreens, 'AccountFailedMigration'>>().params ?? {};
  const { isGivenUp, mobileNumber } = LegacyMigrationStore.store;
  useLanding('account_migration_failed', 'landed on account migration failed page');

  // Calls `goBack` itself, so holding the phone's back key in `useLanding` doesn't stop it.
  const buttons: Action[] = [{ label: 'Try again', onPress: navigation.goBack }];
  // Whoever had given the earlier account up and came back for it may find it closed: the way on stays open.
  if (isGivenUp && mobileNumber) {
    // The number goes along as a parameter, as it does from `leave` in `FailedUserLegacyAccount`,
    // and the test above makes sure that there is one.
    buttons.push({ label: 'Create a new account', plain: true, onPress: () => navigation.navigate('Registration', { mobileNumber }) });
  }

  return (
    <PlainScreen>
      <ResultPage
        picture={failedLegacyMigration}
        pictureSize={130}
        title="Account Migration Failed"
        text={
          <>
            We encountered an error when we tried to migrate your account. Please try again or contact{' '}
            <Text size="md" color={Colors.primary}>
              {settings.SUPPORT_EMAIL}
            </Text>{' '}
            for assistance.
          </>
        }
        notice={reason}
        buttons={buttons}
      />
    </PlainScreen>
  );
}
