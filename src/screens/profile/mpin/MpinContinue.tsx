/*
 * Asks for the MPIN, then runs an optional step and goes on to the next screen. The route's params
 * decide the title, the step and the target. If the MPIN gets locked, it goes to ProfileDetails
 * instead.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { useParams } from '../../../navigation/useParams';
import { withLoading } from '../../../utils/flow';
import { MpinLogin } from './MpinLogin';

const titles = { mobile: 'Update mobile number', email: 'Update email address' };

/** Has a signed-in person prove the MPIN before a step that nobody else may take. */
export function MpinContinue() {
  const navigation = useNavigation();
  // Without a successNavigate the way leads to ProfileUpdateCredential, which picks its form by
  // the same type.
  const { type, headerTitle = '', onNext, successNavigate = 'ProfileUpdateCredential' } = useParams('MpinContinue') ?? {};

  async function onAccepted() {
    // The step is awaited first: if it throws, no navigation is returned.
    if (onNext) await withLoading(onNext);
    // Without a type the screen opens with no params.
    return () => navigation.navigate(successNavigate as 'ProfileUpdateCredential', type && { type });
  }

  return (
    <BaseScreen>
      <ProfileHeader title={type ? titles[type] : headerTitle} viewProfile={false} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        <MpinLogin onAccepted={onAccepted} saves={onNext !== undefined} onLocked={() => navigation.navigate('ProfileDetails')} />
      </ScrollView>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: space(6), paddingBottom: space(8) },
});
