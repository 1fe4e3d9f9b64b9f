/*
 * Lists the account's dependents and leads to each one's encounters or to the form for a new one.
 * One query feeds both the list and the foot, where the number of dependents decides which button
 * is shown. At the maximum, the button opens a dialog that explains the limit instead of
 * navigating.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { noDependents, userWarning } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { FlatlistLoader } from '../../../components/lists/FlatlistLoader';
import { ListState } from '../../../components/lists/ListState';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { MOST_DEPENDENTS } from '../../../components/people/useFamily';
import { Text } from '../../../components/Text';
import { GET_USER_DEPENDENTS } from '../../../graphql/DependentQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { DependentsItem } from './DependentsItem';

/** The family that the account holds. */
export function Dependents() {
  const navigation = useNavigation();
  // This is only whether the dialog is showing. Whether the family is full is worked out from its
  // length in the foot.
  const [isFull, setFull] = useState(false);
  // With 'cache-first' a cached list is enough, and the functions that add, change and delete
  // dependents update that same query. The error policy 'all' keeps whatever data came along with
  // an error.
  const { data, loading, error, refetch } = useFreshQuery(GET_USER_DEPENDENTS, { fetchPolicy: 'cache-first', errorPolicy: 'all' });
  // Stays undefined until there is data, while an answer of null becomes an empty array. So
  // ListState can tell a list that isn't there yet from an empty one.
  const family = data && (data.getUserDependents ?? []);

  // A row passes the dependent's `_id` under the name `userId`, the param that DependentEncounters
  // is given.
  return (
    <BaseScreen>
      <ProfileHeader viewProfile={false} style={styles.inset} />
      <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.inset}>
        My dependents
      </Text>
      <ListState
        data={family}
        keyOf={({ _id }) => _id}
        renderItem={(dependent) => <DependentsItem dependent={dependent} onPress={() => navigation.navigate('DependentEncounters', { userId: dependent._id })} />}
        ItemSeparatorComponent={Divider}
        loading={loading}
        error={error}
        refresh={refetch}
        whileLoading={<FlatlistLoader />}
        whenEmpty={<EmptyRequest picture={noDependents} title="No dependent yet" desc={'Add your dependents so they can use the VeloraMD\nSuperApp through your account'} />}
      />
      <PageFoot>
        {family?.length === MOST_DEPENDENTS ? (
          <TouchButton title="You have reached maximum dependents" bg={Colors.disabledPrimary} fontColor={Colors.primary} onPress={() => setFull(true)} />
        ) : (
          <TouchButton title="Add new dependent" bg={Colors.primary} fontColor={Colors.white} onPress={() => navigation.navigate('DependentsForm', { state: 'Add' })} />
        )}
      </PageFoot>
      <DialogCard
        open={isFull}
        onClose={() => setFull(false)}
        picture={userWarning}
        title="Maximum Dependent Reached"
        text="You have reached the maximum number of enrolled dependents allowed"
        buttons={[{ label: 'Okay', onPress: () => setFull(false) }]}
      />
    </BaseScreen>
  );
}

/**
 * Declared outside the component so that it stays the same type between renders; created inside,
 * React would mount the separators anew each time.
 */
const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  inset: { paddingHorizontal: space(5) },
  divider: { height: 1, marginHorizontal: space(5), backgroundColor: Colors.lighterGray },
});
