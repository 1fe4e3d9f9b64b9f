import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { failedLegacyMigration } from '../../../assets/images/images';
import { ResultPage } from '../../../components/layout/ResultPage';
import { Text } from '../../../components/Text';
import { settings } from '../../../services/settings';
import type { LegacyScreens } from '../routes';
import { useLanding } from './useLanding';

/** Nothing was moved. The summary below keeps all that it shows. */
export function AccountFailedMigration() {
  const navigation = useNavigation();
  const { reason } = useRoute<RouteProp<LegacyScreens, 'AccountFailedMigration'>>().params ?? {};
  useLanding('account_migration_failed', 'landed on account migration failed page');
  return (
    <SafeAreaView style={styles.page}>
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
        buttons={[{ label: 'Try again', onPress: navigation.goBack }]}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
