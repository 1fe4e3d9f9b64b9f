/*
 * Loads the profile and opens the edit form on it. `useFormRecord` stands between the request and
 * the form, which mounts only once that hook returns a record.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { useFormRecord } from '../../../components/useFormRecord';
import { useProfile } from '../useProfile';
import { ProfileForm } from './ProfileForm';

/** Changes what the account knows of the person. */
export function UpdateInformation() {
  const navigation = useNavigation();
  // This policy gives a cached profile at once and still asks the backend.
  const { profile: known, ...request } = useProfile('cache-and-network');
  const profile = useFormRecord(known?._id, known, request.asking);
  // The form brings its own header, whose close button asks about unsaved changes; this one serves
  // only until then.
  return (
    <BaseScreen>
      {!profile && <ProfileHeader title="Edit profile details" viewProfile={false} onClose={navigation.goBack} style={styles.header} />}
      <PageState {...request} of={profile} failed="Your profile could not be loaded">
        {(user) => <ProfileForm user={user} refetch={request.refetch} />}
      </PageState>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ header: { paddingHorizontal: space(5) } });
