/*
 * Picks the form for a new mobile number or a new email address by the route's type, once the
 * profile is there. Until then it shows a spinner, or the error with a retry. Going back leads to
 * ProfileDetails from here, as it does in both forms.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { ListMessage } from '../../../components/lists/ListMessage';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { useParams } from '../../../navigation/useParams';
import { errorText } from '../../../utils/errorText';
import { useProfile } from '../useProfile';
import { UpdateEmailAddress } from './UpdateEmailAddress';
import { UpdateMobileNumber } from './UpdateMobileNumber';

export function ProfileUpdateCredential() {
  // A route without params, or with a type other than 'mobile', ends at the email form.
  const { type } = useParams('ProfileUpdateCredential') ?? {};
  const { profile, error, refetch } = useProfile();
  const navigation = useNavigation();
  // Not to the MPIN's page, which lies below.
  useBackGuard(() => navigation.navigate('ProfileDetails'));

  function content() {
    // The error counts only while there is no profile: a refetch that fails later doesn't take
    // away a form somebody is typing in.
    if (!profile && error) return <ListMessage title={`Server Error : ${errorText(error)}`} onRetry={refetch} />;
    if (!profile) return <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" style={styles.loading} />;
    return type === 'mobile' ? (
      <UpdateMobileNumber mobileNumber={profile.mobileNumber?.number ?? ''} />
    ) : (
      <UpdateEmailAddress user={profile} />
    );
  }

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>{content()}</KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ loading: { flex: 1 } });
