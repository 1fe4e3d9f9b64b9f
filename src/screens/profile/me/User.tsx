/*
 * Shows the person's avatar, name and mobile number at the top of the menu, with the avatar
 * leading to ProfileDetails. The profile and the current plan come from two separate hooks, and
 * the plan serves only the avatar's spoken label. Placeholders stand in for the name and number
 * until the profile is there.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { verified } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { AvatarV2 } from '../../../components/profile/AvatarV2';
import { planLabel } from '../../../components/profile/Plan';
import { Text } from '../../../components/Text';
import { useCurrentPlan } from '../../../services/plans/useCurrentPlan';
import { phoneNumberFormat } from '../../../utils/CommonUtils';
import { fullName } from '../../../utils/names';
import { useProfile } from '../useProfile';

/** Whose pages these are. */
export function User() {
  const navigation = useNavigation();
  // A cached profile shows at once while a new one is fetched, so the placeholders appear only
  // when nothing is cached.
  const { profile, error, refetch } = useProfile('cache-and-network');
  const { plan, active } = useCurrentPlan();
  // A failed refresh doesn't replace a profile that is already shown; the failure takes over only
  // when there is none.
  if (!profile && error) return <ListFailure title="Your profile could not be loaded" error={error} refresh={refetch} />;
  // The avatar's label names the plan only if active is above 0. Otherwise that part is false and
  // is filtered out, which leaves 'Profile details' without a comma.
  return (
    <View style={styles.block}>
      <Press aria-label={['Profile details', active > 0 && planLabel(plan)].filter(Boolean).join(', ')} onPress={() => navigation.navigate('ProfileDetails')} style={styles.avatar}>
        <AvatarV2 loading={Boolean(profile)} />
      </Press>
      {profile ? (
        <>
          <Text role="heading" font="Gilroy-Bold" size="2xl" align="center" numberOfLines={1} adjustsFontSizeToFit>
            {fullName(profile.firstName, profile.lastName)}
          </Text>
          <View style={styles.number}>
            <Text size={16} color={Colors.black}>
              +{profile.mobileNumber?.countryCode} {phoneNumberFormat(profile.mobileNumber?.number)}
            </Text>
            <Picture source={verified} width={12} height={12} />
          </View>
        </>
      ) : (
        <>
          <Shimmer width={180} height={28} />
          <Shimmer width={140} height={16} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space(2) },
  avatar: { alignSelf: 'stretch' },
  number: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
});
