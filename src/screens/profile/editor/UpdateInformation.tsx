import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { useProfile } from '../useProfile';
import { ProfileForm } from './ProfileForm';

/** Changes what the account knows of the person. The form waits until that has been read. */
export function UpdateInformation() {
  const navigation = useNavigation();
  const { profile, error, refetch } = useProfile();
  return (
    <BaseScreen>
      {profile ? (
        <ProfileForm user={profile} refetch={refetch} />
      ) : (
        <>
          <ProfileHeader title="Edit profile details" viewProfile={false} onClose={navigation.goBack} style={styles.header} />
          <ScrollView contentContainerStyle={styles.content}>
            {error ? (
              <ListFailure title="Your profile could not be loaded" error={error} refresh={refetch} />
            ) : (
              <ShimmerLoading type="list" />
            )}
          </ScrollView>
        </>
      )}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ header: { paddingHorizontal: space(5) }, content: { flexGrow: 1, padding: space(5) } });
