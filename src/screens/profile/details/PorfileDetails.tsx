/*
 * Shows the person's profile in two blocks, personal data and account data, with ways to edit
 * both. `useProfile` supplies the record and the state of its request; `PageState` gets both and
 * the two forms of the content, and a pull on the page asks again through the same `refetch`. The
 * parts below take an optional user and treat a missing one as loading, so no separate loading
 * flag has to be passed down.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Press } from '../../../components/buttons/Press';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { RefreshControl } from '../../../components/lists/RefreshControl';
import { usePull } from '../../../components/lists/usePull';
import { AvatarV2 } from '../../../components/profile/AvatarV2';
import { Text } from '../../../components/Text';
import { formatDay, storedDay } from '../../../utils/dates';
import { lineSlop } from '../../../utils/hitSlop';
import { fullName, sexName } from '../../../utils/names';
import type { ProfileDetails } from '../graphql/profileQueries';
import { useProfile } from '../useProfile';
import { AccountInformation } from './AccountInformation';
import { Block } from './Block';
import { Fields } from './Fields';

/** What the account knows of the person, and the ways to change it. */
export function PorfileDetails() {
  const navigation = useNavigation();
  // Everything but the record stays together in `request`, which is spread into `PageState` whole.
  const { profile, ...request } = useProfile();
  const pull = usePull(request.refetch);
  // Shared by the avatar and the "Edit" link, so both open the same form.
  const edit = () => navigation.navigate('UpdatePersonalInfo');

  // Serves twice: called without a user it gives the loading page, and as the child of `PageState`
  // it is given the loaded profile. Since both come from one layout, the blocks keep their order
  // when the data arrives.
  const content = (user?: ProfileDetails) => (
    <>
      <AvatarV2 loading={Boolean(user)} onEdit onNavigate={edit} />
      <Info user={user} onEdit={edit} />
      <HorizontalRule height={8} color={Colors.lightGrayer} />
      <AccountInformation user={user} />
    </>
  );
  return (
    <BaseScreen>
      <ProfileHeader title="Profile details" viewProfile={false} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content} refreshControl={<RefreshControl {...pull} />}>
        <PageState {...request} of={profile} failed="Your profile could not be loaded" whileLoading={content()}>
          {content}
        </PageState>
      </ScrollView>
    </BaseScreen>
  );
}

function Info({ user, onEdit }: { user?: ProfileDetails; onEdit: () => void }) {
  // The values below are worked out even without a user, hence the `?.` on each. `Fields` doesn't
  // show them while `loading` is true.
  const loading = !user;
  // Without a user there is no link, so this block offers no edit before its data is there.
  const link = user && (
    <Press feedback="dim" hitSlop={lineSlop} onPress={onEdit}>
      <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
        Edit
      </Text>
    </Press>
  );
  return (
    <Block title="Personal Information" link={link}>
      <Fields placeHolder="Complete name" value={fullName(user?.firstName, user?.middleName, user?.lastName)} loading={loading} />
      <Fields placeHolder="Nickname" value={user?.nickname} loading={loading} />
      <Fields placeHolder="Birthday" value={formatDay(storedDay(user?.birthdate), 'MMM DD, YYYY')} loading={loading} />
      <Fields placeHolder="Sex" value={sexName(user?.sex)} loading={loading} />
    </Block>
  );
}

/**
 * `flexGrow` lets short content fill the height of the scroll view, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { flexGrow: 1, paddingTop: space(4), paddingBottom: space(8) },
});
