/*
 * Shows a dependent's name and picture above their records, with a menu behind the three dots. The
 * `userId` from the route goes to the header, the records and the menu alike. The header fills in
 * two stages: from the cached list of dependents if they are in it, then from the full details.
 */
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { threeDots } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackButton } from '../../../components/buttons/BackButton';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { NextPage } from '../../../components/lists/NextPage';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { MainAvatar } from '../../../components/profile/MainAvatar';
import { Text } from '../../../components/Text';
import { GET_USER_DEPENDENTS } from '../../../graphql/DependentQueries';
import { useParams } from '../../../navigation/useParams';
import { capitalizeFirstLetter, toSentenceCase } from '../../../utils/CommonUtils';
import { fullName } from '../../../utils/names';
import { TabContainer } from '../lists/TabContainer';
import { DependentMenu } from './DependentMenu';
import { useDependent } from './useDependent';

/** One dependent, with all that is on file. */
export function DependentEncounters() {
  const { userId } = useParams('DependentEncounters');
  // Held here because the button in the top bar opens the menu, while `DependentMenu` sits at the
  // end of the page and closes itself through `setMenu`.
  const [menu, setMenu] = useState(false);
  return (
    <BaseScreen>
      <View style={styles.top}>
        <BackButton icon="back_arrow" />
        <HeaderButton label="More" onPress={() => setMenu(true)}>
          <Picture source={threeDots} width={24} height={10} />
        </HeaderButton>
      </View>
      <Person userId={userId} />
      <TabContainer userId={userId} hasSavedId />
      <DependentMenu userId={userId} open={menu} setOpen={setMenu} />
    </BaseScreen>
  );
}

/** The records below don't wait for the name; what the list of dependents has read of it shows at once. */
function Person({ userId }: { userId: string }) {
  const { dependent, loading, error, refetch } = useDependent(userId);
  // `readQuery` only looks in Apollo's cache and sends nothing. It gives null when the list isn't
  // there in full, hence the optional steps.
  const listed = useApolloClient().readQuery({ query: GET_USER_DEPENDENTS })?.getUserDependents?.find(({ _id }) => _id === userId);
  // The full details win as soon as they are there. Until then the entry from the list stands in,
  // also when loading the details has failed.
  const person = dependent ?? listed;
  if (!person) {
    // Reached only when neither source knows the person. The placeholders stand for picture, name
    // and relationship: the one 70 wide is also 70 high with a radius of 35, so a circle. The
    // retry swallows its rejection because `error` from the hook is what gets shown.
    return (
      <View style={styles.person}>
        {loading ? (
          [70, 160, 60].map((width) => <Shimmer key={width} width={width} height={width === 70 ? 70 : 20} radius={width === 70 ? 35 : 6} />)
        ) : (
          <NextPage error={error} load={() => void refetch().catch(() => undefined)} />
        )}
      </View>
    );
  }
  // Only fields that both sources have are taken here; `documents`, `suffix` and `pictureUrl`
  // exist on one side and are read from there.
  const { firstName, middleName, lastName, relationship } = person;
  // The picture comes from the list's `pictureUrl` until the details arrive, then from their
  // `documents`. The suffix is joined on after `capitalizeFirstLetter` has run, so that its own
  // spelling, such as "III", is left alone.
  return (
    <View style={styles.person}>
      <MainAvatar
        user={{ fetchUserDataV2: { firstName, documents: dependent?.documents } }}
        tmpUri={dependent ? undefined : (listed?.pictureUrl ?? undefined)}
        fontSize="2xl"
        circleSize={15}
      />
      <Text role="heading" font="Gilroy-Bold" size={26} align="center" numberOfLines={3} style={styles.name}>
        {fullName(capitalizeFirstLetter(fullName(firstName, middleName, lastName)), dependent?.suffix)}
      </Text>
      <Text font="Gilroy-SemiBold" size="md" color={Colors.secondaryBlack}>
        {toSentenceCase(relationship ?? '')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(5) },
  person: { alignItems: 'center', gap: space(1), paddingBottom: space(2) },
  name: { maxWidth: 200 },
});
