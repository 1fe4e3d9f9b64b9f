/*
 * Draws the records page of the signed-in user. It reads the account, takes the patient's id from
 * it and passes id and request state to `PageState`, which hands the id back for the tabs to be
 * built with.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackButton } from '../../../components/buttons/BackButton';
import { PageState } from '../../../components/layout/PageState';
import { FlatlistLoader } from '../../../components/lists/FlatlistLoader';
import { Text } from '../../../components/Text';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { TabContainer } from './TabContainer';

/** The health records of the account's holder. */
export function Encounters() {
  // `cache-first` lets an account that is already cached give the id without a request.
  // `errorPolicy: 'all'` keeps data that came beside an error, so an id in it still counts.
  const { data, ...request } = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-first', errorPolicy: 'all' });
  const patient = data?.fetchUserDataV2?.externalClientId;
  return (
    <BaseScreen enableInactivity>
      <View style={styles.head}>
        <BackButton icon="back_arrow" />
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          Health Records
        </Text>
      </View>
      <PageState {...request} of={patient} whileLoading={<FlatlistLoader />}>
        {(userId) => <TabContainer userId={userId} hasSavedId={false} />}
      </PageState>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ head: { paddingHorizontal: space(4) } });
